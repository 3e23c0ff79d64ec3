/*
 * Opens the page of a hero in a running game, pages through the heroes, turns the model and leaves
 * again, and compares this with the entities on the preview stage. Which hero is shown is read
 * from the one entity with a HeroPreviewComponent, and that there is just one is checked with each
 * reading. Open and Close frame most tests, and Close also proves that the stage has been cleared.
 */
using Engine.Ecs;
using Engine.Hosting;
using Game.Domain.Heroes;
using Game.Domain.Teams;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Systems.Heroes;
using Game.UI.Flows.Heroes;
using Velmora;

namespace Game.Tests.Hub;

/// <summary>The screen of one hero, and the one that presents a new hero.</summary>
public sealed class HeroScreenTests : IDisposable
{
    const string John = "HeroAssaultJohn";

    readonly WholeGame game = new(preset: "middle");

    HeroPreviewSystem Previews => game.Get<HeroPreviewSystem>();

    /// <summary>
    /// Built anew on each call, so it reflects the stage at that moment.
    /// </summary>
    Entity[] OnStage => [.. game.World.Filter.With<HeroPreviewComponent>().Build()];

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_arrows_lead_past_every_hero_once_and_round_the_end()
    {
        var team = game.Get<TeamsModel>().CampaignTeam.Heroes;
        Open(John);
        var forth = Page("next");
        // As many steps as there are heroes and as many different ones among them, so none was
        // left out or shown twice.
        Assert.Equal(game.Heroes.Values.Count, forth.Distinct().Count());
        Assert.Equal(team, forth[..team.Count]);
        // After the team come the player's other heroes, and at last those who are still to be won, each group by key.
        Assert.Equal(forth[team.Count..].OrderBy(hero => !hero.IsUnlocked).ThenBy(hero => hero.Key, StringComparer.Ordinal), forth[team.Count..]);

        // The first walk ended where it began, so both start with the same hero. Forth A B C D
        // must give back A D C B, hence the first one is left out of the comparison.
        var back = Page("previous");
        Assert.Equal(forth[1..].Reverse(), back[1..]);
        Close();

        HeroModel[] Page(string arrow)
        {
            var seen = new List<HeroModel>();
            for (var i = 0; i < game.Heroes.Values.Count; i++)
            {
                seen.Add(ShownHero());
                Assert.True(game.Reads("HERO_NAME_" + seen[^1].Key));
                game.Tap(arrow);
                game.Run(0.3f);
            }
            // One step past the last hero leads round to the first.
            Assert.Equal(seen[0], ShownHero());
            return [.. seen];
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(12)]
    public void However_hastily_the_player_leaves_the_stage_is_empty_afterwards(int framesBetween)
    {
        // The rounds share one game, so anything left behind by a hasty exit is still there for
        // the next one.
        for (var round = 0; round < 4; round++)
        {
            Open(John);
            foreach (var button in new[] { "next", "next", "view_model", "view_model", "previous", "next", "view_model" })
            {
                // The arrows are hidden in the close view, so a button that is not there at the
                // moment is passed over. With zero frames between them, taps follow each other
                // without the game advancing.
                if (game.Sees(button))
                    game.Tap(button);
                game.RunFrames(framesBetween);
            }
            Close();
        }
    }

    [Fact]
    public void The_close_view_turns_the_hero_and_leads_back()
    {
        Open(John);
        // The same transform is watched up to the end, so the directions compared below belong to
        // one body.
        var body = game.World.Store<TransformComponent>().Get(Assert.Single(OnStage)).transform;
        game.Tap("view_model");
        game.Run(0.5f);
        Assert.False(game.Sees("next"));

        var start = game.Host.FindOnScreen("Touch Zone")!.Value;
        game.Point(PointerAction.Press, start);
        // Drags in steps of 10 up to 190 and releases at 200, so the finger is still in motion
        // when it lifts.
        for (var way = 10; way < 200; way += 10)
            game.Point(PointerAction.Move, start with { X = start.X + way });
        game.Point(PointerAction.Release, start with { X = start.X + 200 });
        // Compared with the direction a second later: the hero must go on turning after the finger
        // has gone.
        var released = body.Forward;
        game.Run(1);
        Assert.NotEqual(released, body.Forward);

        game.Tap("view_model");
        game.Run(0.5f);
        // Back in the normal view the arrows return and the hero faces along negative Z again,
        // whatever the drag did. Rounding allows for a small remainder.
        Assert.Equal((true, -1), (game.Sees("next"), MathF.Round(body.Forward.Z, 2)));
        Close();
    }

    [Fact]
    public void Also_a_hero_who_is_yet_to_come_can_be_raised()
    {
        var stranger = game.Heroes.Values.First(static hero => !hero.IsUnlocked);
        Open(stranger.Key);
        game.Tap("fuse");
        game.Tap("buy");
        game.Run(1);
        // The tier rises by one from the start, but raising a hero does not unlock him.
        Assert.Equal((stranger.InitialTier + 1, false), (stranger.Tier, stranger.IsUnlocked));
    }

    [Fact]
    public void Left_alone_the_screen_allocates_nothing()
    {
        Open(John);
        game.Run(3);
        Assert.True(game.CalmsDown(frames: 120));
        Close();
    }

    [Fact]
    public void A_new_hero_is_welcomed_once_after_a_mission()
    {
        var unknown = game.Heroes.Values.First(hero => !hero.IsUnlocked);
        game.Execute(new UnlockHeroCommand(unknown.Key));
        // The welcome is expected on the way back from a mission, and a lost one will do.
        LoseAMission();
        game.RunUntil(() => game.Reads("HERO_NAME_" + unknown.Key));
        Assert.Equal(unknown, ShownHero());
        game.Run(2);
        game.Tap("claim");
        game.RunUntil(() => game.Sees("start"));
        Assert.True(unknown.PreviewCompleted);

        // After a restart the same way is taken again without claiming anything. The map must come
        // up by itself, which shows that the completed welcome was saved.
        game.Restart();
        LoseAMission();
        game.RunUntil(() => game.Sees("start"));
    }

    HeroModel ShownHero() => game.World.Store<HeroPreviewComponent>().Get(Assert.Single(OnStage)).model;

    /// <summary>
    /// The key must belong to a known hero. Waits for the arrows and then a little longer, so that
    /// the page is ready for taps.
    /// </summary>
    void Open(string heroKey)
    {
        game.World.InitiateFlow(new OpenHeroGearMenuFlow(game.Heroes.GetByKey(heroKey)!.Guid));
        game.RunUntil(() => game.Sees("next"));
        game.Run(0.3f);
    }

    /// <summary>
    /// The preview has one second to end. After that both the entity and the root of the stage must
    /// be gone, since either could outlive the other.
    /// </summary>
    void Close()
    {
        game.Back();
        game.RunUntil(() => !Previews.IsPreviewing, seconds: 1);
        Assert.Empty(OnStage);
        Assert.False(Previews.GetPreviewRoot(HeroPreviewSystem.PreviewRootType.HeroStatsView)!.IsLive);
    }

    /// <summary>
    /// The squad has to be beaten before the result page with "close" appears, and "leave" comes
    /// after it.
    /// </summary>
    void LoseAMission()
    {
        game.EnterMission("Mission_1_1");
        game.DefeatSquad();
        game.Tap("close");
        game.Tap("leave");
    }
}
