/*
 * Holds a unit back when the processor takes it in with its marker: it loses its sight, stops and
 * idles.
 */
using Game.ECS.Components.Navigation;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Patrol;

/// <summary>Makes the enemies of other zones wait where they are after an alarm.</summary>
public sealed class UnitsShouldBeTriggeredSystem : SystemBase
{
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitFieldOfViewComponent> fieldsOfView;

    StateProcessor<HeldUnit> processor;

    public override void OnAwake() =>
        processor = new(World.Filter.With<UnitComponent>().With<UnitShouldBeTriggeredMarker>().Without<UnitDeadMarker>().Build(), Hold);

    public override void OnUpdate(float deltaTime) => processor.Process();

    public override void Dispose() => processor.Dispose();

    HeldUnit Hold(Entity entity)
    {
        // Without this component UnitsFieldOfViewSystem passes the unit over, so it can't begin a
        // search by sight.
        fieldsOfView.Remove(entity);
        World.StopNavigation(entity);
        // In effect a wait without end.
        units.Get(entity).stateMachine.StartPatrolIdle(float.MaxValue);
        return default;
    }

    struct HeldUnit;
}
