using Game.ECS.Components.Locations;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;
using Game.ECS.Systems.Effects;

namespace Game.ECS.Systems.UnitBehaviour;

/// After a moment's delay a unit vanishes and appears on another spot.
public sealed class UnitCombatTeleportSystem : SystemBase
{
    const float EffectTime = 4;

    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitStates.Combat.Teleport> teleports;
    [Inject] readonly ComponentStore<TeleportSpotComponent> spots;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<UnitAfterImageComponent> afterImages;
    [Inject] readonly TimedEffectsSystem effects;

    Filter teleporting;

    public override void OnAwake() => teleporting = World.Filter.With<UnitComponent>().With<UnitStates.Combat.Teleport>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in teleporting)
        {
            ref var teleport = ref teleports.Get(entity);
            if ((teleport.delay -= deltaTime) > 0)
                continue;
            ref var position = ref positions.Get(entity).position;
            effects.Spawn(position, Quaternion.Identity, "prefabs/Misc/TeleportStart.prefab", EffectTime);
            afterImages.Get(entity).image?.Leave();
            position = spots.Get(teleport.teleportSpot).root.Position;
            effects.Spawn(position, Quaternion.Identity, "prefabs/Misc/TeleportEnd.prefab", EffectTime);
            units.Get(entity).stateMachine.FinishTeleport();
        }
    }
}
