/*
 * Compares the health of the living heroes and moves HeroHealthLowestMarker when the weakest
 * changes. HeroHealingDamageSystem finds its patient by that marker, so no more than one hero may
 * bear it.
 */
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;

namespace Game.ECS.Systems.Heroes;

/// <summary>Marks the living hero with the least health; among equals, the first.</summary>
public sealed class HeroLowestHealthCheckSystem : SystemBase
{
    [Inject] readonly ComponentStore<HealthProviderComponent> healths;
    [Inject] readonly ComponentStore<HeroHealthLowestMarker> lowest;

    Filter living;
    /// <summary>
    /// The bearer of the marker, or Invalid if nobody has it.
    /// </summary>
    Entity marked;

    public override void OnAwake()
    {
        living = World.Filter.With<HeroComponent>().Without<HeroDeadMarker>().Build();
        marked = Entity.Invalid;
    }

    public override void OnUpdate(float deltaTime)
    {
        var weakest = Entity.Invalid;
        foreach (var hero in living)
            if (weakest == Entity.Invalid || healths.Get(hero).currentHealth < healths.Get(weakest).currentHealth)
                weakest = hero;
        if (weakest == marked)
            return;

        // The old marker goes before the new one comes. When nobody lives, weakest is Invalid and
        // no marker is set.
        lowest.Remove(marked);
        marked = weakest;
        if (World.IsLive(weakest))
            lowest.Add(weakest);
    }
}
