using Game.Domain.Locations;
using Game.Domain.Teams;
using Game.Domain.Units;
using Game.UI.Views.Units;
using Game.UI.Widgets.Screens;
using Velmora.Numerics;

namespace Game.UI.Widgets.Units;

/// <summary>The kinds of enemies of a location, and how they compare with a team.</summary>
public sealed class EnemiesUnitsPanelWidget(string locationKey, string heroesTeamKey, BigDouble enemiesPower) : StatefulWidget
{
    public string LocationKey => locationKey;

    public string HeroesTeamKey => heroesTeamKey;

    public BigDouble EnemiesPower => enemiesPower;
}

sealed class EnemiesUnitsPanelState : ViewState<EnemiesUnitsPanelWidget>, IEnemiesUnitsPanelState
{
    const int KindsThatFit = 5;
    const float KindGap = 12;

    [Inject] readonly LocationsModel locations;
    [Inject] readonly TeamsModel teams;
    [Inject] readonly UnitsModel units;

    public EnemiesUnitsPanelState() => UnitsPanelState = CreateChild(BuildUnits);

    public override WidgetViewReference View => UiConstants.Views.Units.EnemiesUnitsPanel;

    public DifficultyType Difficulty => (teams.Get(Widget.HeroesTeamKey).PowerRating / EnemiesPower).ToFloatUnsafe() switch
    {
        _ when EnemiesPower == 0 => DifficultyType.Easy, // a number divided by 0 is 0 here
        < 0.75f => DifficultyType.Hard,
        < 1.15f => DifficultyType.Normal,
        _ => DifficultyType.Easy,
    };

    /// <summary>Whether there is a team whose power can be compared with the enemies'.</summary>
    public bool IsTeamGathered => teams.Get(Widget.HeroesTeamKey).TeamIsComplete;

    public BigDouble EnemiesPower => Widget.EnemiesPower;

    public IState UnitsPanelState { get; }

    Widget BuildUnits()
    {
        var groups = locations.Get(Widget.LocationKey).Def.spawns.Keys.Select(FindGroup).Distinct();
        Widget[] kinds = [.. groups.Where(static group => group != CoreConstants.UnitSpawns.CIVILIAN).Select(static group => new UnitSpawnsItemWidget(group))];
        return LongRow.Of(kinds, KindsThatFit, KindGap);
    }

    // A mission may name a kind as well as its group, so that it comes more often. Both are shown as the group.
    string FindGroup(string spawn) => units.TryGet(spawn, out var kind) ? kind.Spawn : spawn;
}
