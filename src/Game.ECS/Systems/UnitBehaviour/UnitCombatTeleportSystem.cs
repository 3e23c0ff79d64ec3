/*
 * Counts down the delay of each teleporting unit and then moves it to its teleport spot in one
 * step, with an effect at both ends. The processor runs first in each update and calls Announce
 * for units that have just entered the state, so a sign can show at the goal before the jump.
 * GetLook and GetGoal serve both the sign and the jump.
 */
using Game.Domain;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;
using Game.ECS.Systems.Effects;

namespace Game.ECS.Systems.UnitBehaviour;

/// <summary>After a moment's delay a unit vanishes and appears on another spot.</summary>
public sealed class UnitCombatTeleportSystem : SystemBase
{
    const float EffectTime = 4;

    static readonly UnitTeleportEffectComponent Usual = new() { vanish = CoreConstants.Prefabs.TELEPORT_START, appear = CoreConstants.Prefabs.TELEPORT_END };

    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitStates.Combat.Teleport> teleports;
    [Inject] readonly ComponentStore<TeleportSpotComponent> spots;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<UnitAfterImageComponent> afterImages;
    [Inject] readonly ComponentStore<UnitTeleportEffectComponent> looks;
    [Inject] readonly TimedEffectsSystem effects;

    StateProcessor<UnitTeleportStateComponent> processor;

    public override void OnAwake() => processor = new(World.Filter.With<UnitComponent>().With<UnitStates.Combat.Teleport>().Build(), Announce);

    public override void OnUpdate(float deltaTime)
    {
        processor.Process();
        foreach (var entity in processor.Entities)
        {
            ref var teleport = ref teleports.Get(entity);
            // With a delay of 0.5 and updates of 0.25 the unit stays for the first update and
            // jumps in the second, when exactly 0 is left.
            if ((teleport.delay -= deltaTime) > 0)
                continue;
            var look = GetLook(entity);
            // This is a reference into the store, so assigning to it below moves the unit. The
            // vanish effect needs the old value and must be spawned before that.
            ref var position = ref positions.Get(entity).position;
            effects.Spawn(position, Quaternion.Identity, look.vanish, EffectTime);
            afterImages.Get(entity).image?.Leave();
            position = GetGoal(entity);
            effects.Spawn(position, Quaternion.Identity, look.appear, EffectTime);
            // This comes last because GetGoal reads the component of the state that ends here.
            units.Get(entity).stateMachine.FinishTeleport();
        }
    }

    public override void Dispose() => processor.Dispose();

    UnitTeleportStateComponent Announce(Entity entity)
    {
        if (GetLook(entity).ahead is { } sign)
            effects.Spawn(GetGoal(entity), Quaternion.Identity, sign, EffectTime);
        return default;
    }

    UnitTeleportEffectComponent GetLook(Entity entity) => looks.TryGet(entity, out var own) ? own : Usual;

    Vector3 GetGoal(Entity entity) => spots.Get(teleports.Get(entity).teleportSpot).root.Position;

    struct UnitTeleportStateComponent;
}
