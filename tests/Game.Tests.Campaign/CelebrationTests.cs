/*
 * Ends a battle in each of several kinds of location and checks that everything the player sees
 * and hears tells the same result. Moments matter here: the sound track is found while the battle
 * runs, cheering is read as soon as that music stops, and the result page is judged once it can be
 * left and the given seconds have passed.
 */
using Engine.Audio;
using Engine.Cameras;
using Game.Domain.Locations;
using Game.ECS.Components.Heroes;
using Game.ECS.Systems.Heroes;

namespace Game.Tests.Campaign;

public sealed class CelebrationTests
{
    /// <summary>
    /// Here holding out is not enough: victory depends on a beaten boss, even if the squad falls
    /// afterwards.
    /// </summary>
    const string Boss = "Special_Order_Helicopter";

    // The music of a victory is over by then, that of a defeat isn't.
    const float SecondsUntilHubMusic = 4.3f;

    [Theory]
    [InlineData("Mission_1_8", true, true)]
    [InlineData("Mission_1_8", false, false)]
    [InlineData("Mission_1_4", true, true)]
    [InlineData("Mission_1_4", false, false)]
    [InlineData("Mission_1_7", true, true)]
    [InlineData("Mission_1_7", false, false)]
    [InlineData("EndlessTowerUnitTypes1", true, true)]
    [InlineData("EndlessTowerUnitTypes1", false, false)]
    [InlineData(Boss, true, false)] // held out until the time was over, but never beat him
    [InlineData(Boss, false, false)]
    [InlineData(Boss, true, true, 1)]
    [InlineData(Boss, false, true, 1)]
    public void Heroes_page_and_music_celebrate_a_victory_and_nothing_else(string mission, bool holdsOut, bool isVictory, int beatenBosses = 0)
    {
        using var game = new WholeGame(preset: "middle");
        game.SkipIntroductions();
        game.EnterMission(mission);
        game.Run(2);
        // Each raised level stands for one beaten boss, and has to come before the battle ends to
        // count in its result.
        for (var i = 0; i < beatenBosses; i++)
            game.Execute(new IncrementLocationLevelCommand(mission));
        var music = game.Host.Scenes.Find("Sound Track Source")!.Get<SoundSource>()!;

        if (holdsOut)
            game.WinBattle();
        else
            game.LoseBattle();
        game.RunUntil(() => !music.IsPlaying);
        var isCheering = false; // whoever does has a rhythm of their own
        foreach (var fighter in game.World.Filter.With<HeroComponent>().Build())
            isCheering |= game.Get<HeroAnimatorSystem>().GetAnimator(fighter)!.Get("Zeal") > 0;
        // Taken after the sound track has stopped, in unscaled time, so that slow motion can't
        // stretch the wait.
        var end = game.Host.Clock.UnscaledTime;
        game.RunUntil(() => game.Sees("leave"), beforeEachFrame: () => game.TapIfSeen("close"));
        game.RunUntil(() => game.Host.Clock.UnscaledTime > end + SecondsUntilHubMusic);

        var shown = game.Shown().ToArray();
        var hero = game.World.Store<HeroPreviewComponent>().Get(game.World.Filter.With<HeroPreviewComponent>().Build().First());
        // Cheering needs both a victory and a squad that held out, so the squad that beat the boss
        // and then fell wins without it.
        Assert.Equal(isVictory && holdsOut && !game.Location.IsTower, isCheering); // a tower shows the result at once
        Assert.Equal(isVictory, game.Reads("MISSION_VICTORY"));
        Assert.Equal(isVictory, shown.Single(static element => element.Name == "leave").Box!.Name == "btn-green");
        Assert.Equal(isVictory, !hero.isBeaten);
        Assert.Equal(hero.previewRoot.camera, shown.OfType<CameraPicture>().Single().Camera);
        // After a victory the sound track is back by now; after a defeat it is still silent.
        Assert.Equal(isVictory, music.IsPlaying);
        Assert.Empty(game.Errors);
    }
}
