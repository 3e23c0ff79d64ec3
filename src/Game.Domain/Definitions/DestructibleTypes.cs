/*
 * Names the kinds of destructible; Projectile is the zero value and DestructibleDef's default.
 */
namespace Game.Domain.Definitions;

public enum DestructibleTypes
{
    Projectile,
    Explosive,
}
