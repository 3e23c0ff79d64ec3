using Game.Domain.Abilities;
using Game.ECS.Components.Abilities;
using static Game.Domain.Abilities.AbilityCastAvailability;

namespace Game.ECS.Systems.Abilities;

/// <summary>An ability is over when the last of its projectiles is gone. Then the owner's abilities may react to that, the same one too.</summary>
public sealed class AbilityWaitExecuteSystem : AbilityReactionSystem<AbilityReact.OnFinishEffect>
{
    [Inject] readonly ComponentStore<AbilityExecutingTimeMarker> executing;
    [Inject] readonly ComponentStore<AbilityProjectileMarker> projectiles;

    Filter abilitiesActiveFilter;
    Filter abilitiesProjectilesFilter;

    public override void OnAwake()
    {
        base.OnAwake();
        abilitiesActiveFilter = World.Filter.With<AbilityComponent>().With<AbilityExecutingTimeMarker>().Without<AbilityCastMarker>().Build();
        abilitiesProjectilesFilter = World.Filter.With<AbilityProjectileMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in abilitiesActiveFilter)
        {
            ref var ability = ref abilities.Get(entity);
            if (HasActiveProjectiles(ability.model))
                continue;
            executing.Remove(entity);
            ProcessComplete(ability);
        }
    }

    bool HasActiveProjectiles(AbilityModel model)
    {
        foreach (var projectile in abilitiesProjectilesFilter)
            if (projectiles.Get(projectile).model == model)
                return true;
        return false;
    }

    void ProcessComplete(in AbilityComponent finished)
    {
        foreach (var entity in Reacting)
            if (abilities.Get(entity).ownerEntity == finished.ownerEntity)
                ReactOnFinishEffect(abilities.Get(entity), finished.model.Key);
        finished.model.ActiveKillCount = 0;
    }

    void ReactOnFinishEffect(in AbilityComponent ability, string finishedKey)
    {
        var model = ability.model;
        var chain = model.ReactsChain;
        // Whatever keeps an ability from following itself has ended its chain.
        if (finishedKey == model.Key)
            model.ReactsChain = 0;
        if (!RandomUtils.Roll(model.ReactOnEffectFinishChance) || !Fits(model.Def.conditionFinishEffectKey, finishedKey))
            return;
        var isChainOver = chain >= model.ChainReacts;
        if (isChainOver)
            model.ReactsChain = 0;
        var hasKilledEnough = model.HasKillCountCondition && model.ConditionKillCount < model.ActiveKillCount;
        if (abilitiesSystem.CheckCastNotify(isChainOver || hasKilledEnough ? MaxReactsReached : Available, ability))
            return;
        if (finishedKey == model.Key)
            model.ReactsChain = chain + 1;
        abilitiesSystem.CastAndExecute(ability);
    }
}
