using Game.Domain.Abilities;
using Game.ECS.Components.Abilities;
using Velmora.Numerics;
using static Game.Domain.Abilities.AbilityCastAvailability;

namespace Game.ECS.Systems.Abilities;

/// <summary>Casts the abilities with a marker when their moment comes, without being asked and without a wait.</summary>
public abstract class AbilityReactionSystem<TMarker> : SystemBase where TMarker : struct
{
    [Inject] protected readonly ComponentStore<AbilityComponent> abilities;
    [Inject] protected readonly AbilitiesSystem abilitiesSystem;

    protected Filter Reacting { get; private set; }

    public override void OnAwake() => Reacting = World.Filter.With<AbilityComponent>().With<TMarker>().Build();

    /// <summary>Whether the ability reacts to what happens to this hero or unit. Most react only to their owner.</summary>
    protected static bool Watches(in AbilityComponent ability, Entity subject) => ability.ownerEntity == subject || !ability.model.ConditionReactOnOwnerOnly;

    /// <summary>The same where an ability may also leave its owner out.</summary>
    protected static bool WatchesUnlessExcepted(in AbilityComponent ability, Entity subject) =>
        Watches(ability, subject) && !(ability.ownerEntity == subject && ability.model.ConditionReactOnExceptOwner);

    /// <summary>An ability that names no key reacts to any.</summary>
    protected static bool Fits(string? wantedKey, string key) => wantedKey == null || wantedKey == key;

    /// <summary>Whether the count is a multiple of the step.</summary>
    protected static bool IsEvery(int step, int count) => step > 0 && count > 0 && count % step == 0;

    protected static AbilityCastAvailability When(bool condition) => condition ? Available : InCooldown;

    protected static AbilityCastAvailability Roll(BigDouble chance) => When(RandomUtils.Roll(chance));

    /// <summary>Casts the ability unless its own condition, or anything else, forbids it.</summary>
    protected bool TryCast(in AbilityComponent ability, AbilityCastAvailability availability = Available)
    {
        if (abilitiesSystem.CheckCastNotify(availability, ability))
            return false;
        abilitiesSystem.CastAndExecute(ability);
        return true;
    }

    /// <summary>The same for an ability that must remember what it reacts to.</summary>
    protected void TryCast(in AbilityComponent ability, ref Entity memory, Entity subject)
    {
        if (abilitiesSystem.CheckCastNotify(Available, ability))
            return;
        memory = subject;
        abilitiesSystem.CastAndExecute(ability);
    }
}

/// <summary>The same where the moment is an event that happens to somebody.</summary>
public abstract class AbilityReactionSystem<TMarker, TEvent> : AbilityReactionSystem<TMarker> where TMarker : struct where TEvent : struct
{
    [Inject] protected readonly EventChannel<TEvent> events;

    public sealed override void OnUpdate(float deltaTime)
    {
        if (Reacting.IsEmpty)
            return;
        foreach (ref readonly var happened in events.Current)
        {
            var subject = GetSubject(happened);
            if (!World.IsLive(subject))
                continue;
            foreach (var entity in Reacting)
                if (TakesPart(abilities.Get(entity), subject))
                    React(ref abilities.Get(entity), happened);
        }
    }

    /// <summary>Whom the event is about. If that is nobody, or somebody who is gone, nothing reacts.</summary>
    protected abstract Entity GetSubject(in TEvent happened);

    protected virtual bool TakesPart(in AbilityComponent ability, Entity subject) => Watches(ability, subject);

    protected abstract void React(ref AbilityComponent ability, in TEvent happened);
}
