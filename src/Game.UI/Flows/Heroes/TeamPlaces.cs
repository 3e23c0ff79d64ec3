/*
 * Supplies HeroPlaces with what it needs to exchange heroes on a team's screen: the slots as
 * places, the marks on the heroes as picks, and the positions held by the team's widgets.
 */
using System.Numerics;
using Game.Domain.Heroes;
using Game.Domain.Teams;
using Game.UI.Scripts;
using Game.UI.Widgets.Heroes;
using Game.UI.Widgets.Teams;

namespace Game.UI.Flows.Heroes;

sealed class TeamPlaces(HeroesModel heroes, TeamModel team) : HeroPlaces(heroes)
{
    protected override IEnumerable<(int Order, string? HeroGuid)> Places => team.Slots.Select(static slot => (slot.Order, slot.HeroGuid));

    protected override Dictionary<string, Vector2> Targets => TeamMenuWidget.TargetsPosition;

    /// <summary>
    /// Null while the panel has no live state, so a user of it must cope without positions.
    /// </summary>
    protected override IViewPositionRegistry? PanelPositions => HeroesSquadPanelWidget.GlobalKey.CurrentState?.HeroItemViewPositionRegistry;

    protected override IViewPositionRegistry? CollectionPositions => TeamMenuWidget.GlobalKey.CurrentState?.HeroItemViewPositionRegistry;

    protected override bool FillsFreePlacesFirst => true;

    protected override bool IsPicked(HeroModel hero) => hero.IsTeamReplaceMarked;

    protected override void SetPicked(HeroModel hero, bool isPicked) => hero.IsTeamReplaceMarked = isPicked;

    /// <summary>
    /// The slot is named by its order, the same number that Places gives out.
    /// </summary>
    protected override void Put(FlowContext context, HeroModel hero, int order) => context.Execute(new SelectTeamSlotHeroCommand(hero.Guid, team.Key, order));
}
