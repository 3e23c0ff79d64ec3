/*
 * Opens each hub screen four times, leaves it after a long or a very short stay, and gathers the
 * faults of all screens before it fails.
 */
namespace Game.Tests.Campaign;

public sealed class ScreenTests
{
    [Fact]
    public void Every_screen_opens_and_lets_the_player_go_however_hasty_he_is()
    {
        using var game = new WholeGame(preset: "late");
        var screens = new HubScreens(game);
        var faults = new List<string>();
        foreach (var screen in HubScreens.All)
            foreach (var frames in new[] { 60, 60, 12, 3 })
            {
                screens.Open(screen);
                game.RunFrames(frames);
                // Only the stays of 60 frames demand that something has opened; after 12 or 3
                // frames only leaving is checked.
                if (frames > 12 && HubScreens.IsHubFree)
                    faults.Add($"{screen.Name} opened nothing");
                screens.LeaveAll();
                if (!HubScreens.IsHubFree || !game.Sees("start"))
                    faults.Add($"{screen.Name} does not let the player go after {frames} frames");
                faults.AddRange(game.Errors.Select(error => $"{screen.Name}: {error}"));
                // Cleared so that the next visit is not blamed for these errors.
                game.Errors.Clear();
            }
        Assert.Empty(faults);
    }
}
