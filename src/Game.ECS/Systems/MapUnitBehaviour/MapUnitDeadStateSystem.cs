/*
 * Handles units that are in the Dead state and also have the dead marker. Fall sets a unit up: it
 * stops the navigation, notes where the unit fell and, for kinds with instantDeath, publishes the
 * destroy request straight away, with an effect if one is named. Sink waits out the delay, lowers
 * the unit, and publishes the request at the bottom. Nothing is destroyed here; that is left to
 * the request's receiver.
 */
using Game.ECS.Components.MapUnits;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Navigation;
using Game.ECS.Requests.MapUnits;
using Game.ECS.Systems.Effects;

namespace Game.ECS.Systems.MapUnitBehaviour;

/// <summary>The fallen lie for a while and sink into the ground. Some burst at once.</summary>
public sealed class MapUnitDeadStateSystem : SystemBase
{
    const float EffectTime = 1.5f;
    const float DecayDelay = 1.5f;
    const float DECAY_TIME = 3;

    static readonly Vector3 MaxOffset = new(0, -3, 0);

    [Inject] readonly ComponentStore<MapUnitComponent> units;
    [Inject] readonly ComponentStore<MapUnitDeadStateComponent> states;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly RequestChannel<MapUnitDestroyRequest> destroy;
    [Inject] readonly TimedEffectsSystem effects;

    StateProcessor<MapUnitDeadStateComponent> processor;

    public override void OnAwake() =>
        processor = new(World.Filter.With<MapUnitComponent>().With<MapUnitStates.Dead>().With<MapUnitDeadMarker>().Build(), Fall);

    public override void OnUpdate(float deltaTime)
    {
        processor.Process();
        foreach (var unit in processor.Entities)
            Sink(unit, ref states.Get(unit), deltaTime);
    }

    public override void Dispose() => processor.Dispose();

    MapUnitDeadStateComponent Fall(Entity entity)
    {
        var (model, position) = (units.Get(entity).model, positions.Get(entity).position);
        World.StopNavigation(entity);
        if (model.Def.instantDeath)
        {
            destroy.Publish(new(entity));
            if (model.Def.deathEffectPrefab is { Length: > 0 } effect)
                effects.Spawn(position, Quaternion.Identity, effect, EffectTime);
        }
        // Made for the bursting kinds too, since OnUpdate reads a state for each unit that the
        // processor holds.
        return new() { decayDelay = DecayDelay, startPosition = position };
    }

    void Sink(Entity unit, ref MapUnitDeadStateComponent state, float deltaTime)
    {
        state.decayDelay -= deltaTime;
        if (state.decayDelay > 0)
            return;
        // A share of the way, not a time: dividing by 3 makes the way down last 3 seconds. After
        // 1.5 seconds it is 0.5, and the unit is 1.5 below its start.
        state.decayProgress += deltaTime / DECAY_TIME;
        // Reckoned from the start position each time, so no rounding adds up. The clamp keeps a
        // long last frame from pushing the unit deeper than 3.
        positions.Get(unit).position = state.startPosition + MaxOffset * Math.Clamp(state.decayProgress, 0, 1);
        if (state.decayProgress >= 1)
            destroy.Publish(new(unit));
    }

    struct MapUnitDeadStateComponent
    {
        public float decayDelay;
        public float decayProgress;
        public Vector3 startPosition;
    }
}
