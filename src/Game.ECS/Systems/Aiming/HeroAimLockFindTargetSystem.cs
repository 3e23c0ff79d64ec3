using Engine.Physics;
using Game.Domain;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Camera;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Velmora.GameProperties;

namespace Game.ECS.Systems.Aiming;

/// <summary>When the player's hand comes to rest near an enemy, the crosshair takes hold of the nearest spot that a shot can reach.
/// Newcomers are guided to an enemy from anywhere: a hero fires only at a target, so nothing would happen while they hold the button elsewhere.</summary>
public sealed class HeroAimLockFindTargetSystem : SystemBase
{
    // Longer than the gaps between the reports of a mouse that moves slowly.
    const float RestBeforeLock = 0.08f;

    const float Touching = 0.05f;

    [Inject] readonly GamePropertiesModel properties;
    [Inject] readonly PhysicsWorld physics;
    [Inject] readonly HeroSights sights;
    [Inject] readonly LinesOfFire lines;
    [Inject] readonly ComponentStore<HeroAimFromInputComponent> aims;
    [Inject] readonly ComponentStore<AimTargetComponent> targets;
    [Inject] readonly ComponentStore<AimStickComponent> sticks;
    [Inject] readonly ComponentStore<HeroAimLockComponent> locks;
    [Inject] readonly ComponentStore<HeroAimGuideMarker> guides;

    Filter seeking;
    Filter enemies;

    public override void OnAwake()
    {
        // Hidden heroes have no aim lock: every shot counts, and has to go exactly where the player sends it.
        seeking = World.Filter.With<HeroSelectedMarker>().With<HeroStates.Aiming>().With<HeroAimFromInputComponent>()
            .Without<HeroAimLockComponent>().Without<HeroAimPressComponent>().Without<HeroAutoAimMarker>().Without<HeroInStealthMarker>().Build();
        enemies = World.Filter.LivingOpponent().With<AimStickComponent>().With<UnitVisibleMarker>().Without<UnitImmuneToAimLockMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        if (!properties.Get(GameProperties.Booleans.UseAimLock))
            return;
        foreach (var hero in seeking)
            if (aims.Get(hero).restTime >= RestBeforeLock && !AimsAtDestructible(hero))
                LockOntoNearest(hero);
    }

    // Whoever aims at a barrel beside an enemy means the barrel.
    bool AimsAtDestructible(Entity hero) => physics.Touches(targets.Get(hero).targetPosition, Touching, GameLayers.Destructible);

    void LockOntoNearest(Entity hero)
    {
        var (nearest, isGuiding) = (float.MaxValue, guides.Has(hero));
        foreach (var enemy in enemies)
            for (var spot = AimSpot.Body; spot <= AimSpot.CriticalPoint; spot++)
            {
                var point = lines.PointOf(enemy, spot);
                var distance = sights.WayTo(hero, point).Length();
                if ((!isGuiding && distance > sticks.Get(enemy).stickDistance) || distance >= nearest || !lines.IsInLineOfFire(hero, point))
                    continue;
                nearest = distance;
                locks.Set(hero, new HeroAimLockComponent { target = enemy, spot = spot, isGuiding = isGuiding });
            }
    }
}
