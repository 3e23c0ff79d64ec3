/*
 * Measures how long no living unit has been visible while no hero is on patrol, and then marks one
 * unit off the screen. The marker stays on that unit until it leaves the off-screen filter, even
 * if another comes nearer to the centre meanwhile.
 */
using Game.ECS.Components.Camera;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Units;

/// <summary>When no enemy has been on the screen for a while, picks the one to which the arrow at its edge points.</summary>
public sealed class UnitNearestToShootPointerSystem : SystemBase
{
    const float SHOW_POINTER_DELAY = 2;

    [Inject] readonly ComponentStore<UnitNearestToShootMarker> pointers;
    [Inject] readonly ComponentStore<ViewBoxComponent> viewBoxes;

    Filter visible;
    Filter offScreen;
    Filter pointedAt;
    Filter underway;
    float noVisibleUnitsTime;

    public override void OnAwake()
    {
        var living = World.Filter.With<UnitComponent>().With<ViewBoxComponent>().Without<UnitDeadMarker>();
        visible = living.With<UnitVisibleMarker>().Build();
        offScreen = living.Without<UnitVisibleMarker>().Build();
        pointedAt = World.Filter.With<UnitNearestToShootMarker>().Build();
        underway = World.Filter.With<HeroComponent>().With<HeroStates.Patrol>().Build();
        noVisibleUnitsTime = 0;
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in pointedAt)
            if (!offScreen.Contains(entity))
                pointers.Remove(entity);
        // Setting a pointer doesn't restart the clock, so if the marked unit dies off the screen,
        // the next one is picked without a new wait.
        noVisibleUnitsTime = visible.IsEmpty && underway.IsEmpty ? noVisibleUnitsTime + deltaTime : 0;
        if (noVisibleUnitsTime > SHOW_POINTER_DELAY && pointedAt.IsEmpty && !offScreen.IsEmpty)
            pointers.Add(FindNearestToCentre());
    }

    Entity FindNearestToCentre()
    {
        // Needs a filter that isn't empty, which OnUpdate checks first.
        var nearest = offScreen.First();
        foreach (var entity in offScreen)
            if (FromCentre(entity) < FromCentre(nearest))
                nearest = entity;
        return nearest;
    }

    /// <summary>
    /// The centre of the view is (0.5, 0.5). Squares are enough to compare: (1.5, 0.5) gives 1.
    /// </summary>
    float FromCentre(Entity entity) => Vector2.DistanceSquared(viewBoxes.Get(entity).viewPortPosition.AsVector2(), new(0.5f));
}
