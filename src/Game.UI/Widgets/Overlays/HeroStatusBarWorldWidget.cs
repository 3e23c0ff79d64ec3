using Game.Domain.Buffs;
using Game.Domain.Heroes;
using Game.ECS.DynamicData;
using Game.UI.Views.Overlays;
using Game.UI.Widgets.Buffs;
using Velmora.Numerics;

namespace Game.UI.Widgets.Overlays;

public sealed class HeroStatusBarWorldWidget(HeroStatusBarUiDynamicData data) : DynamicDataWidget<HeroStatusBarUiDynamicData>(data);

sealed class HeroStatusBarWorldState : WorldOverlayState<HeroStatusBarWorldWidget, HeroStatusBarUiDynamicData>, IHeroStatusBarWorldState
{
    [Inject] readonly AliveBuffsModel aliveBuffsModel;

    public HeroStatusBarWorldState() => BuffsState = CreateChild(BuildBuffs);

    public override WidgetViewReference View => UiConstants.Views.World.HeroStatusBar;

    public IState BuffsState { get; }

    public BigDouble CurrentHealth => Hero.CurrentHealth;

    public BigDouble MaxHealth => Hero.MaxHealth;

    public BigDouble Energy => Hero.Energy;

    public BigDouble CurrentForceField => Hero.CurrentForceField;

    public float AimTransition => Data.AimTransition.Value;

    public bool IsHiding => Data.IsHiding.Value;

    HeroModel Hero => Data.Hero.Value;

    Widget BuildBuffs() => BuffWorldItemWidget.Row(aliveBuffsModel, Hero.Guid, UiConstants.Views.Buffs.WorldItem);
}
