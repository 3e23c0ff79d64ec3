using Game.ECS.DynamicData;
using Game.UI.Views.Overlays;

namespace Game.UI.Widgets.Overlays;

public sealed class UnitAttentionStatusBarWidget(UnitAttentionStatusBarUiDynamicData data) : DynamicDataWidget<UnitAttentionStatusBarUiDynamicData>(data);

sealed class UnitAttentionStatusBarState : WorldOverlayState<UnitAttentionStatusBarWidget, UnitAttentionStatusBarUiDynamicData>, IUnitAttentionStatusBarState
{
    // From this share of the search on, the alarm is close.
    const float ATTENTION_THRESHOLD = 0.7f;

    public override WidgetViewReference View => UiConstants.Views.World.UnitAttentionStatusBar;

    /// <summary>How long it has searched.</summary>
    public float CurrentTriggerDuration => MaxTriggerDuration - Data.CurrentTriggerDuration.Value;

    public float MaxTriggerDuration => Data.MaxTriggerDuration.Value;

    public float Scale => ScaleAt(Data.Distance.Value);

    public bool Attention => CurrentTriggerDuration >= MaxTriggerDuration * ATTENTION_THRESHOLD;
}
