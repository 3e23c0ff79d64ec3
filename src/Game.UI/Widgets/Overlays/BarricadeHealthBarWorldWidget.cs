using System.Numerics;
using Game.ECS.DynamicData;
using Game.UI.Views.Overlays;
using Velmora.Numerics;

namespace Game.UI.Widgets.Overlays;

public sealed class BarricadeHealthBarWorldWidget(BarricadeHealthBarUiDynamicData data) : DynamicDataWidget<BarricadeHealthBarUiDynamicData>(data);

sealed class BarricadeHealthBarWorldState : WorldOverlayState<BarricadeHealthBarWorldWidget, BarricadeHealthBarUiDynamicData>, IBarricadeHealthBarWorldState
{
    // At the heels of the hero who crouches behind it: left and right are the neighbours.
    static readonly Vector3 Offset = new(0.1f, 0, -1.4f);

    public override WidgetViewReference View => UiConstants.Views.World.BarricadeHealthBar;

    public override Vector3 WorldPos => Data.WorldPos + Offset;

    public BigDouble CurrentHealth => Data.Hero.Value.BarricadeCurrentHealth;

    public BigDouble MaxHealth => Data.Hero.Value.BarricadeMaxHealth;

    public float HeroAimTransition => Data.HeroAimTransition.Value;
}
