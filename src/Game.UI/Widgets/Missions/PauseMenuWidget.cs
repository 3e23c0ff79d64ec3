using Engine.Canvas;
using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.Domain.Gameplay;
using Game.Domain.Heroes;
using Game.UI.Flows.Battle;
using Game.UI.Flows.Heroes;
using Game.UI.Widgets.Heroes;
using Game.UI.Widgets.Popups;
using Game.UI.Widgets.Screens;

namespace Game.UI.Widgets.Missions;

/// <summary>The squad's condition while the battle stands still, and the ways on and out.</summary>
public sealed class PauseMenuWidget : StatefulWidget
{
    public Action? OnClose { get; init; }
}

sealed class PauseMenuState : HigherOrderState<PauseMenuWidget>
{
    const float RowGap = 12;
    const float ButtonGap = 81;

    [Inject] readonly HeroesModel heroes;
    [Inject] readonly World world;

    protected override Widget Build(BuildContext context) => new PopupWidget("POPUP_KEY_PAUSE")
    {
        Content = new GroupingWidget(new ColumnWidget(heroes.CurrentSessionPlayerTeam.Select(BuildRow)) { Gap = RowGap })
        {
            GroupingKey2 = "HEROES_TapHero",
            ViewReference = UiConstants.Views.PauseMenuGrouping,
        },
        Footer = new RowWidget(
            new PopupButtonWidget(UiConstants.ButtonKeys.EXIT) { OnClick = RequestHub },
            new PopupButtonWidget(UiConstants.ButtonKeys.CONTINUE) { OnClick = Close, ViewReference = UiConstants.Views.Gameplay.PauseResumeBtn })
        {
            Gap = ButtonGap,
            Align = Alignment.Centre,
        },
        OnClose = Close,
    };

    Widget BuildRow(HeroModel hero) => new HeroConditionHeaderWidget(hero.Guid)
    {
        Key = Key.Of(hero),
        ExpandButton = new PopupButtonWidget(UiConstants.ButtonKeys.INFO)
        {
            OnClick = () => ExpandCondition(hero.Guid),
            ViewReference = UiConstants.Views.Heroes.ConditionStatsBtn,
        },
    };

    void Close()
    {
        world.Execute(new UnpauseCommand());
        Widget.OnClose?.Invoke();
    }

    void ExpandCondition(string heroGuid) => world.InitiateFlow(new OpenHeroConditionMenuFlow(heroGuid));

    void RequestHub() => world.InitiateFlow(new LeaveSessionFlow());
}
