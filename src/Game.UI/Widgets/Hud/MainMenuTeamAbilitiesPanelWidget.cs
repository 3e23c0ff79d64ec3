using Engine.Canvas;
using Engine.Widgets.Layout;
using Game.Domain.Heroes;

namespace Game.UI.Widgets.Hud;

/// <summary>The skills that can be cast. They pile up from the cards, where they hide no enemy: the one that has waited longest is the lowest.</summary>
public sealed class MainMenuTeamAbilitiesPanelWidget : StatefulWidget;

sealed class MainMenuTeamAbilitiesPanelState : HigherOrderState<MainMenuTeamAbilitiesPanelWidget>
{
    [Inject] readonly HeroesModel heroes;

    protected override void InitState() =>
        Context.App.Views.Prepare(UiConstants.Views.Heroes.HeroTeamAbilityItem, heroes.CurrentSessionPlayerTeam.Length, static made => ((AutoView)made).ShowPreview());

    protected override Widget Build(BuildContext context)
    {
        var buttons = heroes.CurrentSessionPlayerTeam
            .Where(static hero => hero.IsAbilityCharged && !hero.IsDead)
            .OrderBy(static hero => hero.AbilityReadyCounter)
            .Select(static hero => new HeroTeamAbilityItemWidget(hero) { Key = Key.Of(hero) });
        return new ColumnWidget(buttons.Reverse()) { Align = Alignment.End, Fills = true };
    }
}
