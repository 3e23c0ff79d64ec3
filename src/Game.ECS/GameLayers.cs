using Game.Domain;

namespace Game.ECS;

/// <summary>The kinds of things that rays and cameras tell apart. Scenes name them, so they are defined before the first scene is read.</summary>
public static class GameLayers
{
    /// <summary>Ground: it stops shots, but neither sight nor aim.</summary>
    public static Layer Surface => Layer.Define(CoreConstants.Layers.Surface);

    public static Layer EnemyHitBox => Layer.Define(CoreConstants.Layers.EnemyHitBox);

    public static Layer HeroHitBox => Layer.Define(CoreConstants.Layers.HeroHitBox);

    public static Layer Destructible => Layer.Define(CoreConstants.Layers.Destructible);

    /// <summary>Heroes on the stages of menus.</summary>
    public static Layer Preview => Layer.Define("Preview");

    public static void Define() => _ = (Surface, EnemyHitBox, HeroHitBox, Destructible, Preview);
}
