using Game.Domain.Definitions;
using Game.ECS.DynamicData;
using Game.UI.Views.Overlays;
using Velmora.Numerics;

namespace Game.UI.Widgets.Overlays;

public sealed class UnitHealthBarWorldWidget(UnitHealthBarUiDynamicData data) : DynamicDataWidget<UnitHealthBarUiDynamicData>(data);

sealed class UnitHealthBarWorldState : WorldOverlayState<UnitHealthBarWorldWidget, UnitHealthBarUiDynamicData>, IUnitHealthBarWorldState
{
    public override WidgetViewReference View => Data.Unit.Value.DangerType switch
    {
        UnitDangerType.Miniboss => UiConstants.Views.World.MiniBossHealthBar,
        UnitDangerType.Raidboss => UiConstants.Views.World.RaidBossHealthBar,
        _ => UiConstants.Views.World.UnitHealthBar,
    };

    public BigDouble CurrentHealth => Data.Unit.Value.CurrentHealth;

    public BigDouble MaxHealth => Data.Unit.Value.MaxHealth;

    public float Scale => ScaleAt(Data.Distance);
}
