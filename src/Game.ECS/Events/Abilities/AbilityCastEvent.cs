namespace Game.ECS.Events.Abilities;

/// <summary>A cast has begun: an active one on request, any other as a reaction. Skill guid and skill entity are those of the ability.</summary>
public readonly record struct AbilityCastEvent(bool ActiveCast, string SkillGuid, string? HeroCasterGuid, Entity SkillEntityId);

public static class AbilityCasts
{
    /// <summary>Whether a hero has cast a skill on request, and not as a reaction.</summary>
    public static bool HasPlayerCast(this EventChannel<AbilityCastEvent> casts)
    {
        foreach (ref readonly var cast in casts.Current)
            if (cast is { ActiveCast: true, HeroCasterGuid: not null })
                return true;
        return false;
    }
}
