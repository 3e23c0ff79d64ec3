using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;
using Game.ECS.Events.Aiming;
using Game.ECS.Requests.Aiming;

namespace Game.ECS.Systems.Aiming;

/// <summary>Chooses targets: a boss who stands still, else whoever has been longest at the distance that suits the weapon best.
/// A miniboss whose weak spot is shut comes last, so that what shuts it is shot off first.</summary>
public sealed class HeroAutoAimTargetingSystem : SystemBase
{
    [Inject] readonly LinesOfFire lines;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitsChildrenDestroyedMarker> stripped;
    [Inject] readonly ComponentStore<VelocityComponent> velocities;
    [Inject] readonly RequestChannel<HeroAimTargetRequest> searches;
    [Inject] readonly EventChannel<HeroAimTargetFoundEvent> finds;

    Filter enemies;

    public override void OnAwake() => enemies = World.Filter.LivingOpponent().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var search in searches.Consume())
            if (!enemies.IsEmpty && World.IsLive(search.HeroEntity))
                finds.NextFrame(new HeroAimTargetFoundEvent(search.HeroEntity, Choose(search.HeroEntity)));
    }

    // When all enemies hide, the hero waits for the first to show themselves.
    Entity Choose(Entity hero)
    {
        var (choice, best) = (enemies.First(), -1);
        foreach (var enemy in enemies)
        {
            var model = units.Get(enemy).model;
            var isShut = model.IsMiniBoss && model.ShowCriticalPointOnSegmentsDestroyed && !stripped.Has(enemy);
            var (priority, isBoss) = (isShut ? 0 : lines.RangePriority(hero, enemy), model.IsBoss && !isShut);
            if (priority <= best && !isBoss || !lines.CanHit(hero, enemy))
                continue;
            if (isBoss && !velocities.Has(enemy))
                return enemy;
            (choice, best) = (enemy, priority);
        }
        return choice;
    }
}
