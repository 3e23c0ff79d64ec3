/*
 * Names the projectile paths; Forward is the zero member.
 */
namespace Game.Domain.Definitions;

public enum ProjectileTrajectory
{
    Forward,
    Throw,
}
