using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Aiming;

/// <summary>Keeps a locked crosshair on its enemy, and lets go of one who falls, hides or gets away.</summary>
public sealed class HeroAimLockApplySystem : SystemBase
{
    const float TARGETING_SPEED = 20;

    // In units. An enemy that jumps or vanishes must not drag the camera along.
    const float LongestWay = 200;

    [Inject] readonly HeroSights sights;
    [Inject] readonly LinesOfFire lines;
    [Inject] readonly ComponentStore<HeroAimLockComponent> locks;

    Filter locked;
    Filter aimingByHand;
    Filter enemies;

    public override void OnAwake()
    {
        locked = World.Filter.With<HeroAimLockComponent>().Build();
        aimingByHand = World.Filter.With<HeroSelectedMarker>().With<HeroStates.Aiming>().Without<HeroAutoAimMarker>().Build();
        enemies = World.Filter.With<UnitComponent>().Without<UnitDeadMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in locked)
            if (!Follow(hero, locks.Get(hero), deltaTime))
                locks.Remove(hero);
    }

    bool Follow(Entity hero, HeroAimLockComponent held, float deltaTime)
    {
        if (!aimingByHand.Contains(hero) || !enemies.Contains(held.target))
            return false;
        var point = lines.PointOf(held.target, held.spot);
        if ((!held.isGuiding && sights.WayTo(hero, point).Length() > LongestWay) || !lines.IsInLineOfFire(hero, point))
            return false;
        sights.Steer(hero, point + lines.Lead(held.target), TARGETING_SPEED, deltaTime);
        return true;
    }
}
