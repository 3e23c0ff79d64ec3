/*
 * Names layers by string. Enemies and heroes have separate hit box layers, so code can tell them
 * apart by layer.
 */
namespace Game.Domain;

public static partial class CoreConstants
{
    public static class Layers
    {
        public const string EnemyHitBox = "EnemyHitBox";
        public const string HeroHitBox = "HeroHitBox";
        public const string Default = "Default";
        public const string Surface = "Surface";
        public const string Destructible = "Destructible";
    }
}
