using Engine.Ecs;
using Engine.Reactive;
using Game.Domain.RewardsPasses;
using Game.UI.Views.RewardsPass;

namespace Game.UI.Widgets.RewardsPass;

/// <summary>How long the player can still fill a row of rewards.</summary>
public sealed class RestartRewardPassTimerWidget(string rewardPassKey) : StatefulWidget
{
    public string RewardPassKey => rewardPassKey;
}

sealed class RestartRewardPassTimerState : ViewState<RestartRewardPassTimerWidget>, IRestartRewardPassTimerState
{
    [Inject] readonly RewardsPassesModel passes;
    [Inject] readonly World world;

    public override WidgetViewReference View => UiConstants.Views.RewardsPass.RestartRewardPassTimer;

    public int RestartTimeSeconds => RewardPass.SecondsUntilNextRestart;

    public string RewardPassKey => Widget.RewardPassKey;

    public bool HasTimer => RewardPass.HasRestartTimer;

    RewardsPassModel RewardPass => passes.Get(Widget.RewardPassKey);

    // The hub begins rows anew when something changes. Whoever watches the countdown should not have to wait for that.
    protected override void InitState() => Reaction.OnChange(StateLifetime, () => RewardPass.CanBeRestarted, isDue =>
    {
        if (isDue)
            world.RequestAppUpdateFlow();
    });
}
