/*
 * Switches the frame counter on in the settings and expects it in battle after a restart. The
 * fixed rate makes its text predictable: 20 frames per second are 1000 / 20 = 50 ms each.
 */
using Game.Domain.Definitions;

namespace Game.Tests.Hub;

public sealed class SettingsTests
{
    [Fact]
    public void The_frame_counter_is_seen_in_battle_once_it_is_switched_on_also_after_a_restart()
    {
        using var game = new WholeGame();
        game.Time.FramesPerSecond = 20;
        game.EnterHub();
        game.Run(1);
        Assert.False(game.Sees("20 FPS, 50 ms"));

        game.Tap("settings");
        game.Run(1);
        game.Tap("Show FPS");
        game.Restart();

        game.Run(1);
        Assert.Equal((SceneType.Location, true), (game.Scene, game.Sees("20 FPS, 50 ms")));
        Assert.Empty(game.Errors);
    }
}
