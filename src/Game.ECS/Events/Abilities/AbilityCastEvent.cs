namespace Game.ECS.Events.Abilities;

/// A cast has begun: an active one on request, any other as a reaction. Skill guid and skill entity are those of the ability.
public readonly record struct AbilityCastEvent(bool ActiveCast, string SkillGuid, string? HeroCasterGuid, Entity SkillEntityId);

public static class AbilityCasts
{
    /// Whether a hero has cast a skill on request, and not as a reaction.
    public static bool HasPlayerCast(this EventChannel<AbilityCastEvent> casts)
    {
        foreach (ref readonly var cast in casts.Current)
            if (cast is { ActiveCast: true, HeroCasterGuid: not null })
                return true;
        return false;
    }
}
