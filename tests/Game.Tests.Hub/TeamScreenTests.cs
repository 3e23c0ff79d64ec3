/*
 * Tests how heroes are picked, exchanged and added on the team screens and on the wish list for
 * summons. `Tap` and `Swap` act on a hero's card and wait until no flow executes. The results are
 * read as ordered hero keys from the models, as marks from `Picked`, or as turned cards from
 * `Trembling`. The campaign team is full, so a change needs two taps, while a team with free
 * places takes a hero at once. Tests that concern timing use the game's own tap, which does not
 * wait.
 */
using System.Numerics;
using Engine.Canvas;
using Engine.Hosting;
using Game.Domain;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Summons;
using Game.Domain.Teams;
using Game.UI.Flows.Heroes;
using Velmora;

namespace Game.Tests.Hub;

public sealed class TeamScreenTests : IDisposable
{
    const string John = "HeroAssaultJohn";
    const string Seventeen = "Hero_Girl_17";
    const string Wallis = "Hero_Wallis";
    const string Noor = "Hero_Noor";

    readonly WholeGame game = new(preset: "middle");

    TeamModel Squad => game.Get<TeamsModel>().CampaignTeam;

    /// <summary>
    /// A fresh array on each use, so a value kept as `before` stays unchanged while the team is
    /// altered.
    /// </summary>
    string[] Members => [.. Squad.Heroes.Select(static hero => hero.Key)];

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Two_cards_change_places_and_the_team_is_kept()
    {
        game.Tap("Change");
        // John and Seventeen stand first and second and change places. Wallis, from outside, then
        // takes John's new second place, which gives Seventeen and Wallis.
        Swap(John, Seventeen);
        Swap(Wallis, John);
        Assert.Equal([Seventeen, Wallis], Members[..2]);

        game.Restart();

        Assert.Equal([Seventeen, Wallis], Members[..2]);
        game.Tap("Heroes");
        game.RunUntil(() => game.Sees(Wallis));
    }

    [Fact]
    public void A_pick_can_be_taken_back()
    {
        var before = Members;
        game.Tap("Change");
        Tap(John);
        Assert.Equal([John], Picked());
        Tap(John);
        Assert.Empty(Picked());

        // Neither of these two is in the team, so there is no place to exchange and the pick is
        // simply dropped.
        Tap(Wallis);
        Tap(Noor);
        Assert.Empty(Picked());

        Tap(John);
        game.Back();
        game.Run(0.5f);
        Assert.Empty(Picked());
        Assert.Equal(before, Members);
    }

    [Fact]
    public void Whoever_could_change_with_the_picked_hero_trembles()
    {
        var squad = Members;
        game.Tap("Change");
        Tap(Wallis);
        // A hero from outside can change with each member. Both lists are sorted because the
        // canvas gives cards in its own order.
        Assert.Equal(squad.Order(), Trembling().Order());

        Tap(Wallis);
        Assert.Empty(Trembling());

        Tap(John);
        // John is a member, so every other unlocked hero is a possible partner, hence one less
        // than their number.
        Assert.Equal(game.Heroes.UnlockedValues.Length - 1, Trembling().Length);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(15)]
    [InlineData(30)]
    public void Whoever_leaves_while_two_cards_fly_finds_both_in_their_new_places(int frames)
    {
        var before = Members;
        game.Tap("Change");
        Tap(John);
        // Not by the helper, which would wait for the flight to end. The frame counts leave the
        // screen at different moments of it, from before its first frame on.
        game.Tap(Wallis);
        game.RunFrames(frames);
        game.Back();
        game.Run(2);

        Assert.Equal([Wallis, .. before[1..]], Members);
        Assert.Empty(Picked());
        Assert.True(game.Sees("start"));

        game.Tap("Change");
        game.Run(1);
        // The cards must be back at their places and at full size; a shift or scale left over from
        // the broken-off flight would show here.
        Assert.All(CardsIn(game.Host.Canvas), static card => Assert.Equal((Vector2.Zero, Vector2.One), (card.Shift, card.Scale)));
        Swap(Wallis, John);
        Assert.Equal(before, Members);
    }

    [Fact]
    public void Double_taps_and_taps_on_flying_cards_lose_nobody()
    {
        game.Tap("Change");
        game.Run(0.5f);
        string[] cards = [John, Seventeen, Wallis, Noor];
        for (var i = 0; i < 60; i++)
        {
            // The index runs 0, 3, 2, 1 and repeats. Every third tap is followed by `i` frames,
            // from 0 up to 57, so taps fall at many stages of a flight.
            if (game.Sees(cards[i * 7 % 4]))
                game.Tap(cards[i * 7 % 4]);
            if (i % 3 == 0)
                game.RunFrames(i);
        }
        game.Run(2);

        // Five distinct keys mean that no hero was lost or entered twice. One may still be picked,
        // depending on where the taps end.
        Assert.Equal(5, Members.Distinct().Count());
        Assert.True(Picked().Length <= 1);
    }

    [Fact]
    public void The_best_team_has_the_highest_tiers_and_whoever_stays_keeps_their_place()
    {
        var before = Members;
        game.Tap("Change");
        game.Tap("Best squad");
        Assert.Equal(before, Members);

        game.Execute(new UpgradeHeroTierCommand(game.Heroes.GetByKey(Wallis)!.Guid));
        game.Tap("Best squad");
        // The higher tier brings Wallis in at the last place, and the four who stay are not moved.
        Assert.Equal([.. before[..4], Wallis], Members);
    }

    [Fact]
    public void A_mission_starts_from_its_team_screen()
    {
        game.Tap("Change");
        Swap(John, Wallis);
        game.Tap("Battle");
        game.RunUntil(() => game.Scene == SceneType.Location && game.Heroes.CurrentSessionPlayerTeam.Length > 0);

        Assert.Equal(Members.Order(), game.Heroes.CurrentSessionPlayerTeam.Select(static hero => hero.Key).Order());
        Assert.Contains(Wallis, Members);
    }

    [Fact]
    public void A_held_card_leads_to_the_hero_and_to_nothing_else()
    {
        game.RunUntil(() => game.Sees("start"));
        // The card's position is in canvas units, while the pointer works in pixels.
        var place = game.Host.Canvas.Find(John)!.CanvasPosition * game.Host.Canvas.PixelsPerUnit;
        game.Point(PointerAction.Press, place);
        game.Run(1.5f);
        game.Point(PointerAction.Release, place);
        game.Run(1);

        // The release must not count as a tap too, so the hero's page has to be the topmost one.
        Assert.Equal("heroes_menu", App.Current.FlowContext.RootNavigator.TopmostRoute.Key);
    }

    [Fact]
    public void A_team_with_free_places_takes_whoever_is_tapped()
    {
        var team = game.Get<TeamsModel>().Get("Special_Order_Team");
        game.Gather(team.Key, [John, Seventeen]);
        game.World.InitiateFlow(new OpenTeamMenuFlow(team.Key));
        // With a place free a single tap appends the hero, without a partner to exchange.
        Tap(Wallis);
        Assert.Equal([John, Seventeen, Wallis], team.Heroes.Select(static hero => hero.Key));

        Swap(John, Wallis);
        Assert.Equal([Wallis, Seventeen, John], team.Heroes.Select(static hero => hero.Key));
        // Picking a member and then tapping an outsider adds the outsider while there is room;
        // Seventeen stays, and the pick is cleared.
        Tap(Seventeen);
        Tap(Noor);
        Assert.Equal([Wallis, Seventeen, John, Noor], team.Heroes.Select(static hero => hero.Key));
        Assert.Empty(Picked());
    }

    [Fact]
    public void Wishes_change_places_too()
    {
        var summon = game.Get<SummonsModel>().Get(CoreConstants.Summons.SUMMON_SINGLE);
        game.World.InitiateFlow(new OpenSummonWishListMenuFlow(summon.Key));
        Tap(John);
        Tap(Noor);
        Swap(John, Noor);
        Assert.Equal([Noor, John], summon.Heroes.Select(static hero => hero.Key));
        // John gives up his place to Wallis, and the list stays at two.
        Swap(Wallis, John);
        Assert.Equal([Noor, Wallis], summon.Heroes.Select(static hero => hero.Key));

        game.Tap("Done");
        game.Restart();

        // The model is fetched again, since `summon` comes from before the restart.
        Assert.Equal([Noor, Wallis], game.Get<SummonsModel>().Get(CoreConstants.Summons.SUMMON_SINGLE).Heroes.Select(static hero => hero.Key));
    }

    /// <summary>
    /// Covers both kinds of marks, so the same check serves team screens and the wish list.
    /// </summary>
    string[] Picked() => [.. game.Heroes.Values.Where(static hero => hero.IsTeamReplaceMarked || hero.IsWishListReplaceMarked).Select(static hero => hero.Key)];

    string[] Trembling()
    {
        // A short run lets the movement begin, or end after a pick is taken back, before the
        // rotations are read.
        game.Run(0.1f);
        return [.. CardsIn(game.Host.Canvas).Where(static card => card.Rotation != 0).Select(static card => card.Parent!.Name)];
    }

    /// <summary>
    /// Searches the tree from the top and stops at each card, so nothing inside one is visited.
    /// </summary>
    static IEnumerable<Element> CardsIn(Element element) => element.Name == "card" ? [element] : element.Children.SelectMany(CardsIn);

    // Taps a card and waits until nothing moves.
    void Tap(string hero)
    {
        game.RunUntil(static () => App.ExecutingFlow == null);
        game.Tap(hero);
        // The tap is given two frames to start its flow; without them the wait below could find
        // nothing executing and return too early.
        game.RunFrames(2);
        game.RunUntil(static () => App.ExecutingFlow == null);
    }

    void Swap(string hero, string other)
    {
        Tap(hero);
        Tap(other);
    }
}
