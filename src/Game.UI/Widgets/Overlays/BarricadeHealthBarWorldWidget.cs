using System.Numerics;
using Engine.Widgets;
using Game.ECS.DynamicData;
using Game.UI.Views.Overlays;
using Velmora.Numerics;

namespace Game.UI.Widgets.Overlays;

public sealed class BarricadeHealthBarWorldWidget(BarricadeHealthBarUiDynamicData data) : OverlayWidget<BarricadeHealthBarUiDynamicData>(data);

sealed class BarricadeHealthBarWorldState : WorldOverlayState<BarricadeHealthBarWorldWidget, BarricadeHealthBarUiDynamicData>, IBarricadeHealthBarWorldState
{
    // Beside the hero who crouches behind it.
    static readonly Vector3 Offset = new(0.6f, 0.25f, -0.1f);

    public override WidgetViewReference View => UiConstants.Views.World.BarricadeHealthBar;

    public override Vector3 WorldPos => Data.WorldPos + Offset;

    public BigDouble CurrentHealth => Data.Hero.Value.BarricadeCurrentHealth;

    public BigDouble MaxHealth => Data.Hero.Value.BarricadeMaxHealth;

    public float HeroAimTransition => Data.HeroAimTransition.Value;
}
