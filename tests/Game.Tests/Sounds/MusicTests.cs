/*
 * Follows the music source from a battle through its result into the hub and on into the next
 * battle. Extra is 0 at the start of a battle and 1 from the result on.
 */
using Engine.Audio;
using Game.Domain.Definitions;
using Game.Domain.Tutorials;

namespace Game.Tests.Sounds;

public sealed class MusicTests
{
    [Fact]
    public void The_band_grows_with_the_fight_stops_for_the_result_and_is_back_for_who_lingers_there_in_the_hub_and_in_the_next_battle()
    {
        using var game = new WholeGame();
        game.Execute(new SkipTutorialCommand()); // lessons would wait for the player in the hub
        var band = game.Host.Scenes.Find("Sound Track Source")!.Get<SoundSource>()!;
        game.RunUntil(() => band is { IsPlaying: true, Extra: 0 });

        // Counts all enemies as killed, which ends the battle without a fight.
        game.Location.CurrentKillCount = game.Location.GlobalSpawnCount;
        game.RunUntil(() => game.Sees("leave"));
        Assert.Equal((false, 1), (band.IsPlaying, band.Extra));
        game.RunUntil(() => band.IsPlaying, seconds: 8);

        game.Tap("leave");
        game.RunUntil(() => game.Scene == SceneType.Hub);
        Assert.Equal((true, 1), (band.IsPlaying, band.Extra));

        game.Tap("start");
        game.RunUntil(() => band is { IsPlaying: true, Extra: 0 });
    }
}
