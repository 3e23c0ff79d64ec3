using Game.Domain.TimeRewards;

namespace Game.ECS.Systems.TimeRewards;

/// <summary>Draws each random time reward as soon as its next draw is due.</summary>
public sealed class CheckRandomlyGeneratedTimeRewardsSystem : SystemBase
{
    [Inject] readonly TimeRewardsModel timeRewards;

    public override void OnUpdate(float deltaTime)
    {
        foreach (var reward in timeRewards.Values)
            if (reward is { IsRandom: true, RandomRewardInCooldown: false })
                World.Execute(new CheckRandomlyGeneratedTimeRewardsCommand(reward.Key));
    }
}
