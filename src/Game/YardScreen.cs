using Engine.Ecs;
using Engine.Widgets;
using Engine.Widgets.Layout;
using Game.UI.Flows.Screens;
using Game.UI.Widgets.Currencies;
using Game.UI.Widgets.Popups;
using Velmora;

namespace Game;

/// What lies over the yard: what the player owns, and the way to the settings.
sealed class YardScreen : Widget
{
    protected override State CreateState(StateProvider states) => new YardScreenState();
}

sealed class YardScreenState : HigherOrderState<YardScreen>
{
    protected override Widget Build(BuildContext context) => new ColumnWidget(
        new CurrenciesHeaderWidget(),
        new PopupButtonWidget("POPUP_KEY_SETTINGS") { OnClick = static () => World.Default.InitiateFlow(new OpenSettingsMenuFlow()) })
    {
        Fills = true,
        Gap = 20,
    };
}
