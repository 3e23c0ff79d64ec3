/*
 * Names special behaviours; an unset field holds None, the zero member.
 */
namespace Game.Domain.Definitions;

public enum SpecialBehaviourType
{
    None,
    FollowTarget,
    Dodging,
    Escaping,
}
