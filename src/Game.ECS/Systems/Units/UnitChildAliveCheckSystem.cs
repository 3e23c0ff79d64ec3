/*
 * Toggles a marker on each carrier in every update, by searching the riders that are neither dead
 * nor conjured for one that names it as parent, so the marker goes again if such a rider appears.
 */
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Units;

/// <summary>Marks the units on which nobody living rides any more.</summary>
public sealed class UnitChildAliveCheckSystem : SystemBase
{
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitsChildrenDestroyedMarker> childrenDestroyed;

    Filter parents;
    Filter aliveChildren;

    public override void OnAwake()
    {
        parents = World.Filter.With<UnitComponent>().With<UnitChildRootsComponent>().Build();
        aliveChildren = World.Filter.With<UnitComponent>().With<UnitChildMarker>().Without<UnitConjuredMarker>().Without<UnitDeadMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        // A carrier without any riders is marked too, since the search finds nobody.
        foreach (var parent in parents)
            childrenDestroyed.Toggle(parent, !HasAliveChild(parent));
    }

    bool HasAliveChild(Entity parent)
    {
        foreach (var child in aliveChildren)
            if (units.Get(child).parentEntity == parent)
                return true;
        return false;
    }
}
