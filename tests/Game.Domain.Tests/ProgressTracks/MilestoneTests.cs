/*
 * Watches one counter, HeroLevelUpCount, through two tables of one row each: a progress track that
 * must be asked with Track, and an achievement that no command here asks for. Both are met at a
 * count of 2, and the test checks that further training and tracking don't report either of them
 * again.
 */
using Game.Domain.Achievements;
using Game.Domain.ProgressTracks;
using Velmora.GameProperties;

namespace Game.Domain.Tests.ProgressTracks;

public sealed class MilestoneTests : IDisposable
{
    readonly PlayedGame game = new PlayedGame(
        ("progress_tracks",
            """
            ---
            key: "trained"
            adapters: {log: "abc"}
            event_name: "hero_trained"
            condition: "HeroLevelUpCount > 1"
            """),
        ("achievements",
            """
            ---
            key: "trainer"
            property: "HeroLevelUpCount"
            value: 2
            """)).Begin();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_milestone_is_reported_once()
    {
        Track();
        // The count is still 0, so the condition "> 1" fails and the command logs an error instead
        // of sending an event.
        Assert.Equal(["trained progress is not completed"], game.Errors);
        Train();
        Train();
        Track();
        Track();
        Train();
        game.Host.Frame();
        // Tracking twice at a count of 2 and training on to 3 still leaves one event of each kind.
        // They are sorted because their order doesn't matter here.
        Assert.Equal(["achievement_done", "hero_trained"], game.Events.Order());
        Assert.Equal("HeroLevelUpCount", game.Get<AchievementsModel>().GetProperty("trainer"));
    }

    void Track() => game.Execute(new TrackProgressCommand("trained"));

    void Train()
    {
        game.Execute(new IncrementGamePropertyIntCommand(Domain.GameProperties.Ints.HeroLevelUpCount, 1));
        game.Host.Frame();
    }
}
