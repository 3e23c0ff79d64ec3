/*
 * Covers who stands where in a team and how this agrees with the squad. The first two places of
 * the campaign team are bound to the squad slots First and Second, and the third belongs to the
 * team alone. Tests change places by command, or write saved data directly to imitate a save from
 * before an update and then revalidate. Places reads the result through the live team model, which
 * stays the same object throughout a test.
 */
using Game.Domain.Heroes;
using Game.Domain.Teams;
using Velmora.UserData;

namespace Game.Domain.Tests.Teams;

public sealed class TeamTests : IDisposable
{
    const string John = CoreConstants.Heroes.John;
    const string Girl = CoreConstants.Heroes.Wicked;
    const string Lolly = CoreConstants.Heroes.LollyQuin;

    /// <summary>
    /// Short names for the rows of test data, read by Fill and turned back by Names.
    /// </summary>
    static readonly Dictionary<string, string> Keys = new() { ["John"] = John, ["Girl"] = Girl, ["Lolly"] = Lolly };

    readonly PlayedGame game = new PlayedGame(
        ("squad_slots",
            """
            ---
            key: "First"
            max_level: 250
            default_hero: "HeroAssaultJohn"
            ---
            key: "Second"
            max_level: 250
            """),
        ("teams",
            """
            ---
            key: "Campaign_Team"
            max_size: 3
            squad_slots: ["First", "Second"]
            ---
            key: "Shotguns"
            max_size: 2
            require_weapon_type: "SG"
            ---
            key: "Guides"
            max_size: 2
            initial_heroes: ["Nobody", "Hero_Girl_17"]
            """)).Begin();

    readonly TeamModel team;

    public TeamTests() => team = game.Get<TeamsModel>().CampaignTeam;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_place_of_the_team_shows_the_squad_until_it_gets_a_hero_and_then_both_have_that_one()
    {
        // John comes from the default_hero of the first squad slot, not from a choice made for the
        // team.
        Assert.Equal([John, "", ""], Places());

        Select(Girl, 0);
        Select(Lolly, 2);
        Assert.Equal([Girl, "", Lolly], Places());
        // Place 0 also wrote Girl into the squad. Lolly is in place 2, which no squad slot stands
        // behind, so she is not in the squad.
        Assert.Equal([game.Hero(Girl).Guid, null], game.Get<SquadSlotsModel>().Values.Select(slot => slot.HeroGuid));
        Assert.False(game.Hero(Lolly).InSquad);
    }

    [Fact]
    public void A_hero_who_takes_another_place_leaves_their_own()
    {
        Select(Girl, 1);
        // John leaves place 0 empty and Girl is pushed out: the two do not swap.
        Select(John, 1);
        Assert.Equal(["", John, ""], Places());
        Assert.Equal("Second", game.Hero(John).Slot!.Key);

        Select(John, 2);
        Assert.Equal(["", "", John], Places());
        Assert.False(game.Hero(John).InSquad);
    }

    [Fact]
    public void The_highest_tiers_are_the_best_team_and_whoever_stays_keeps_their_place()
    {
        game.Own((John, 5), (Girl, 9));
        game.Execute(new EquipBestTeamCommand(team.Key));
        // Girl has the higher tier, but John stays in place 0, since both fit into the team.
        Assert.Equal([John, Girl, ""], Places());

        game.Own((John, 5), (Girl, 9), (Lolly, 9));
        game.Execute(new EquipBestTeamCommand(team.Key));
        Assert.Equal([John, Girl, Lolly], Places());
        Assert.Contains("hero_added_to_team", Delivered());

        game.Execute(new EquipBestTeamCommand("Shotguns"));
        // There are two places, but only Lolly meets the weapon that this team requires.
        Assert.Equal([Lolly], game.Get<TeamsModel>().Get("Shotguns").Heroes.Select(hero => hero.Key));
    }

    [Fact]
    public void A_team_that_an_update_made_larger_or_smaller_keeps_its_heroes()
    {
        Select(Girl, 0);
        game.Change(() =>
        {
            // Imitates a save with one place too few and one hero who no longer exists.
            team.Data.Slots.Lookup.Remove("Campaign_Team_2");
            team.Data.Slots.Lookup.Get("Campaign_Team_1").HeroGuid.Value = "retired";
        });
        var guides = game.Get<TeamsModel>().Get("Guides");
        // Guides allows two places, so this third one is too many and has to go.
        game.Change(() => guides.Data.Slots.Lookup.Create("Guides_2").Order.Value = 2);
        game.Change(() => guides.Data.Slots.Lookup.Get("Guides_1").Order.Value = -7); // damaged

        game.Execute(new RevalidateTeamsCommand());
        Assert.Equal([Girl, "", ""], Places());
        // The orders are numbered from 0 again without losing Girl, who came in through
        // initial_heroes.
        Assert.Equal([0, 1], guides.Slots.Select(slot => slot.Order));
        Assert.Equal([Girl], guides.Heroes.Select(hero => hero.Key));
    }

    [Fact]
    public void A_hero_who_is_gone_from_the_squad_leaves_their_place_to_the_next_one()
    {
        game.Own((John, 5), (Girl, 5), (Lolly, 5));
        // The squad slot now holds a guid without a hero, so the team shows John alone.
        game.Change(() => game.Data.SquadSlots.Get("Second").HeroGuid.Value = "retired");
        Assert.Equal([John], team.Heroes.Select(hero => hero.Key));

        // Revalidation comes before filling. Together they also give the third place a hero,
        // although no squad slot stands behind it.
        game.Execute(new RevalidateTeamsCommand());
        game.Execute(new FillEmptySquadSlotsCommand());
        Assert.Equal([John, Girl, Lolly], Places());
    }

    // The heroes saved in the team's own places, the heroes in the squad's places, and who stands in the team after the update.
    [Theory]
    [InlineData("Girl - -", "John Girl", "Girl John -")]
    [InlineData("Girl John -", "John Girl", "Girl John -")]
    [InlineData("- - John", "John Girl", "- Girl John")]
    [InlineData("John John Lolly", "John Girl", "John Girl Lolly")]
    [InlineData("- - -", "John Girl", "John Girl -")]
    public void Places_that_an_update_bound_to_others_of_the_squad_keep_whom_the_player_chose(string chosen, string squad, string settled)
    {
        // In the rows above, a hero chosen for the team wins over the squad. With "- - John" he
        // leaves the first squad slot for place 2, and Girl keeps the second. With "Girl - -" she
        // takes place 0 and John moves to the one she left. Of a hero saved twice the first place
        // counts, and the squad's hero fills the other.
        game.Own((John, 5), (Girl, 6), (Lolly, 7));
        game.Change(() =>
        {
            Fill(game.Data.SquadSlots.Lookup.Select(slot => slot.HeroGuid), squad);
            Fill(team.Data.Slots.Lookup.Select(slot => slot.HeroGuid), chosen);
        });
        game.Execute(new RevalidateTeamsCommand());
        Assert.Equal(settled, Names(Places()));
        // Whatever was settled, the squad slots must end up with the same heroes as the first two
        // places.
        Assert.Equal(Places().Take(2), game.Get<SquadSlotsModel>().Values.Select(slot => slot.HeroGuid is { } guid ? game.Get<HeroesModel>().GetByGuid(guid).Key : ""));
    }

    [Fact]
    public void The_best_team_is_found_for_one_in_which_somebody_stands_twice()
    {
        game.Own((John, 5), (Girl, 6), (Lolly, 7));
        game.Change(() => Fill(team.Data.Slots.Lookup.Select(slot => slot.HeroGuid), "- John John"));
        game.Execute(new EquipBestTeamCommand(team.Key));
        // John remains once, and the free places go to the others by tier, Lolly with 7 before
        // Girl with 6.
        Assert.Equal([John, Lolly, Girl], Places());
    }

    void Select(string heroKey, int order) => game.Execute(new SelectTeamSlotHeroCommand(game.Hero(heroKey).Guid, team.Key, order));

    /// <summary>
    /// An empty place and one whose guid belongs to no hero both read as an empty text.
    /// </summary>
    IEnumerable<string> Places() =>
        team.Slots.Select(slot => slot.HeroGuid is { } guid && game.Get<HeroesModel>().TryGetByGuid(guid, out var hero) ? hero.Key : "");

    /// <summary>
    /// Pairs saved places with names in their order and stops at the shorter list. A dash empties
    /// the place, and a name missing from Keys throws.
    /// </summary>
    void Fill(IEnumerable<UdValue<string?>> places, string names)
    {
        foreach (var (place, name) in places.Zip(names.Split(' ')))
            place.Value = name == "-" ? null : game.Hero(Keys[name]).Guid;
    }

    /// <summary>
    /// A key that is not found gives a default pair whose Key is null, which becomes the dash for
    /// an empty place.
    /// </summary>
    static string Names(IEnumerable<string> heroKeys) => string.Join(' ', heroKeys.Select(key => Keys.FirstOrDefault(hero => hero.Value == key).Key ?? "-"));

    /// <summary>
    /// A frame has to run first, so that the events of the last command have arrived.
    /// </summary>
    List<string> Delivered()
    {
        game.Host.Frame();
        return game.Events;
    }
}
