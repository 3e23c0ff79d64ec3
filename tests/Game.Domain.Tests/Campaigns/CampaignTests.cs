/*
 * Checks which mission and which chapter come next, and when the map moves on to another chapter.
 * The game is not begun; the constructor runs the two setup commands itself, locations before
 * campaigns. The tests then write victories into the saved data or send campaign commands, and
 * compare the chapter being played with the one shown on the map, which are stored separately.
 */
using Game.Domain.Campaigns;
using Game.Domain.Locations;
using Game.Domain.Navigation;
using Game.Domain.Tests.Locations;

namespace Game.Domain.Tests.Campaigns;

public sealed class CampaignTests : IDisposable
{
    /// <summary>
    /// Chapters and missions are listed out of order on purpose, so that only order and
    /// level_number can give the expected sequence.
    /// </summary>
    readonly PlayedGame game = new(
        ("campaigns",
            """
            ---
            key: "Harbour"
            order: 3
            scene: "scenes/Harbour"
            ---
            key: "Desert"
            order: 1
            scene: "scenes/Desert"
            ---
            key: "Forest"
            order: 2
            scene: "scenes/Forest"
            """),
        ("locations",
            LocationRows.Write("D3", """campaign_key: "Desert" """, "level_number: 3")
            + LocationRows.Write("D1", """campaign_key: "Desert" """, "level_number: 1")
            + LocationRows.Write("D2", """campaign_key: "Desert" """, "level_number: 2")
            + LocationRows.Write("F1", """campaign_key: "Forest" """, "level_number: 4")
            + LocationRows.Write("H1", """campaign_key: "Harbour" """, "level_number: 5")));
    readonly CampaignsModel campaigns;

    public CampaignTests()
    {
        game.Execute(new InitialConfigureLocationsCommand());
        game.Execute(new InitialConfigureCampaignsCommand());
        campaigns = game.Get<CampaignsModel>();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_next_mission_is_the_first_one_not_won_but_one_met_on_the_map_goes_before()
    {
        string? Next() => campaigns.Current?.Current?.Key;
        Assert.Equal("D1", Next());
        Win("D1");
        Assert.Equal("D2", Next());
        // A mission that has been met but not won goes before D2, although D2 has the lower
        // number.
        game.Change(() => game.Data.Locations.Get("D3").IsEncountered.Value = true);
        Assert.Equal("D3", Next());
        Win("D3");
        Assert.Equal("D2", Next());
        Win("D2");
        // With nothing left to win, the last mission of the chapter stays current.
        Assert.Equal("D3", Next());
        Assert.True(campaigns.Current?.AllMissionsCompletedWithoutVictory);
        Assert.False(campaigns.Current?.AllMissionsCompleted);
        // For a chapter to be complete, each won mission must also have had its victory shown or
        // have been met on the map. D3 was met above, so D1 gets the one mark and D2 the other to
        // show that either will do.
        game.Change(() => game.Data.Locations.Get("D1").IsVictoryShown.Value = game.Data.Locations.Get("D2").IsEncountered.Value = true);
        Assert.True(campaigns.Current?.AllMissionsCompleted);
    }

    [Fact]
    public void Chapters_follow_in_their_order_and_the_map_follows_at_the_next_visit_to_the_hub()
    {
        Assert.Equal("Desert Desert", Where());
        game.Execute(new SelectNextCampaignCommand());
        // The next chapter is chosen although no mission of Desert is won. The map stays behind
        // until the sync command runs.
        Assert.Equal("Forest Desert", Where());
        game.Execute(new SyncCurrentMapCampaignCommand());
        Assert.Equal("Forest Forest", Where());

        game.Execute(new MoveNextCampaignCheatCommand());
        Assert.Equal("Harbour Forest", Where());
        Assert.True(game.Get<NavigationModel>().HubRequested);
        // Harbour is last, so neither command moves on, and the two together leave a single
        // message.
        game.Execute(new SelectNextCampaignCommand());
        game.Execute(new MoveNextCampaignCheatCommand());
        Assert.Equal("Harbour Forest", Where());
        Assert.Equal(["This is final campaign"], game.Errors);
        // Two moves succeeded, so two chapters have been completed once; the refused moves add
        // nothing.
        Assert.Equal([0, 1, 1], campaigns.Values.Select(campaign => campaign.Data.Completed.Value));
    }

    [Fact]
    public void Whoever_has_won_everything_stays_where_they_are()
    {
        foreach (var location in game.Get<LocationsModel>().Values)
            Win(location.Key);
        // The same command moves on to Forest while there are missions to win, but here none is
        // left in any chapter.
        game.Execute(new SelectNextCampaignCommand());
        Assert.Equal("Desert Desert", Where());
    }

    [Fact]
    public void Every_chapter_but_the_first_is_introduced_once()
    {
        string Introduced() => string.Join(' ', campaigns.Values.Where(campaign => campaign.WasIntroduced).Select(campaign => campaign.Key));
        // Desert counts as introduced without a command because it has the lowest order, not
        // because of its place in the table.
        Assert.Equal("Desert", Introduced());
        game.Execute(new FinishCampaignIntroCommand("Forest"));
        Assert.Equal("Desert Forest", Introduced());
    }

    [Theory]
    [InlineData("Forest", "Forest Forest")]
    [InlineData("Moon", "Desert Desert")]
    public void A_chapter_that_is_gone_from_the_tables_is_left_at_the_next_start(string saved, string where)
    {
        game.Change(() => game.Data.CurrentCampaign.Value = game.Data.CurrentMapCampaign.Value = saved);
        // Running the setup again stands for a new start. It keeps the known Forest, while the
        // unknown Moon sends both chapter and map back to Desert.
        game.Execute(new InitialConfigureCampaignsCommand());
        Assert.Equal(where, Where());
    }

    /// <summary>
    /// Only the count of victories is raised. IsVictoryShown stays as it was, and the first test
    /// relies on this.
    /// </summary>
    void Win(string location) => game.Change(() => game.Data.Locations.Get(location).Completed.Value++);

    string Where() => $"{campaigns.Current?.Key} {campaigns.CurrentMapCampaign?.Key}";
}
