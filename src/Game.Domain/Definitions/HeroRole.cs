/*
 * Names the hero roles; Damage is zero and also HeroDef's default.
 */
namespace Game.Domain.Definitions;

public enum HeroRole
{
    Damage,
    Tank,
    Support,
}
