using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Game.ECS.Events.Aiming;
using Game.ECS.Requests.Aiming;

namespace Game.ECS.Systems.Aiming;

/// <summary>Lets heroes with auto-aim keep a target as long as it makes sense, and then ask for another one.</summary>
public sealed class HeroAimTargetCheckSystem : SystemBase
{
    const float FIND_NEW_ENEMY_COOLDOWN = 0.4f;
    const float CHECK_BETTER_ENEMY_COOLDOWN = 2;
    const int IdealRange = 3;

    [Inject] readonly LinesOfFire lines;
    [Inject] readonly ComponentStore<AimAutoTargetComponent> choices;
    [Inject] readonly ComponentStore<UnitBossMarker> bosses;
    [Inject] readonly RequestChannel<HeroAimTargetRequest> searches;
    [Inject] readonly EventChannel<HeroAimTargetFoundEvent> finds;

    Filter autoAiming;
    Filter enemies;

    public override void OnAwake()
    {
        autoAiming = World.Filter.With<HeroAutoAimMarker>().With<HeroAimFromInputComponent>().Without<HeroDeadMarker>().Build();
        enemies = World.Filter.LivingOpponent().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var (hero, enemy) in finds.Current)
            if (autoAiming.Contains(hero) && enemies.Contains(enemy))
                Consider(hero, enemy);
        foreach (var hero in autoAiming)
            if (WantsAnother(hero, deltaTime))
                searches.Publish(new HeroAimTargetRequest(hero));
    }

    // A target that can be hit is not given up for one at a bad distance.
    void Consider(Entity hero, Entity enemy)
    {
        if (!choices.TryGet(hero, out var choice) || !enemies.Contains(choice.enemyEntity))
            choices.Set(hero, new()
            {
                enemyEntity = enemy,
                findNewEnemyCooldown = FIND_NEW_ENEMY_COOLDOWN,
                checkBetterEnemyCooldown = CHECK_BETTER_ENEMY_COOLDOWN,
            });
        else if (!lines.CanHit(hero, choice.enemyEntity) || lines.RangePriority(hero, enemy) > 0)
            choices.Get(hero).enemyEntity = enemy;
    }

    bool WantsAnother(Entity hero, float deltaTime)
    {
        if (!choices.Has(hero))
            return true;
        ref var choice = ref choices.Get(hero);
        if (!enemies.Contains(choice.enemyEntity))
        {
            if ((choice.findNewEnemyCooldown -= deltaTime) > 0)
                return false;
            choices.Remove(hero); // the hero stops aiming at the fallen enemy
            return true;
        }

        // An enemy in hiding may rise again, so another target is looked for only now and then, but then in every frame until one is found.
        if ((choice.checkBetterEnemyCooldown -= deltaTime) > 0)
            return false;
        if (!lines.CanHit(hero, choice.enemyEntity))
            return true;
        choice.checkBetterEnemyCooldown = CHECK_BETTER_ENEMY_COOLDOWN;
        return !bosses.Has(choice.enemyEntity) && lines.RangePriority(hero, choice.enemyEntity) == IdealRange;
    }
}
