/*
 * Answers the target requests of UnitAllowShootCheckSystem, then moves the aim point of each held
 * target along with its hero. The choice goes by the unit's taunt first and by chance otherwise.
 * If there is nobody to choose, no target is set, and the unit has to ask again.
 */
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Units;

namespace Game.ECS.Systems.Units;

/// <summary>Gives a unit a living hero to shoot at: the one who taunts it, or else any but one whom it is to overlook.</summary>
public sealed class UnitFindTargetSystem : SystemBase
{
    [Inject] readonly RequestChannel<UnitFindTargetRequest> requests;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitHasTargetMarker> targets;
    [Inject] readonly ComponentStore<UnitTauntedMarker> taunts;
    [Inject] readonly ComponentStore<HeroComponent> heroes;

    Filter livingHeroes;
    Filter aiming;

    public override void OnAwake()
    {
        livingHeroes = World.Filter.With<HeroComponent>().Without<HeroDeadMarker>().Build();
        aiming = World.Filter.With<UnitHasTargetMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in requests.Consume())
            FindTarget(request.UnitEntityId);
        foreach (var entity in aiming)
        {
            ref var target = ref targets.Get(entity);
            // If the target no longer has a hero component, the last aim point is kept.
            if (heroes.Has(target.targetEntity))
                target.targetPoint = GetAimPoint(heroes.Get(target.targetEntity));
        }
    }

    void FindTarget(Entity entity)
    {
        if (units.TryGet(entity, out var unit) && TryChoose(entity, out var hero))
            targets.Set(entity, new() { targetEntity = hero, targetPoint = GetAimPoint(heroes.Get(hero)), keepTargetDelay = unit.model.KeepTargetTime });
    }

    bool TryChoose(Entity unit, out Entity hero)
    {
        var taunt = taunts.Get(unit);
        var isNamed = livingHeroes.Contains(hero = taunt.targetEntityId);
        if (isNamed && !taunt.ignoreTarget)
            return true;
        // With a hero to avoid, the draw leaves out the last living hero, who stands in if the
        // avoided one is drawn, so the others have equal chances. With A, B and C alive and B to
        // avoid, choices is 2: index 0 gives A, and index 1 gives B, who is replaced by C at index
        // 2.
        var choices = livingHeroes.Count - (isNamed ? 1 : 0);
        if (choices == 0)
            return false;
        hero = livingHeroes[RandomUtils.Source.Next(choices)];
        if (hero == taunt.targetEntityId)
            hero = livingHeroes[choices];
        return true;
    }

    // The barricade of a hero who crouches, the chest of one who has risen.
    static Vector3 GetAimPoint(in HeroComponent hero) => hero.position + Vector3.UnitY * float.Lerp(0.5f, 1.15f, hero.aimingWeight);
}
