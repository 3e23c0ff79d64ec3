/*
 * Plays whole battles of the first chapter through pointer clicks and button taps, and checks that
 * a battle lesson slows time, ends when the player does what it asks, and leaves normal speed
 * behind. Each test builds a WholeGame of its own and reaches the lesson through Enter or
 * WaitForSkill. Frames advance only while Run, RunUntil or a bot's FightUntil is running, so input
 * and checks belong between those calls. Most checks pair the speed of the clock with the message
 * on screen.
 */
using Engine.Hosting;
using Game.Domain;
using Game.Domain.Definitions;
using Game.Domain.Tutorials;
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Projectiles;
using Game.ECS.Systems.Aiming;
using Velmora.GameProperties;

namespace Game.Tests.Campaign;

/// <summary>What battles teach, followed with the mouse.</summary>
public sealed class BattleLessonTests
{
    const string MortarComes = "ALERT_MESSAGE_Take_Cover";
    const string GrenadeComes = "ALERT_MESSAGE_Throw_Grenade";
    /// <summary>
    /// The message is found under the prefix plus the lesson's key; the test of automations puts
    /// its keys together the same way.
    /// </summary>
    const string SkillWaits = "TUTORIAL_" + CoreConstants.Tutorials.USE_ABILITY;

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    [InlineData(3, true)]
    [InlineData(4, false)]
    public void The_second_mission_teaches_cover_and_then_the_first_skill(int seed, bool isAiming)
    {
        using var game = new WholeGame(seed);
        var (lessons, bot) = Enter(game, "Mission_1_2");
        // The skill button must be missing here, or tapping it further down would not prove that
        // the lesson brought it.
        Assert.False(game.Sees("cast_ability"));
        bot.FightUntil(() => game.Reads(MortarComes), 30);
        Assert.True(Speed(game) < 1);
        // Aiming or idle, two seconds pass in slow motion without ending the lesson for the test;
        // the same two clicks must then work from either state.
        if (isAiming)
            Hold(game, seconds: 2);
        else
            game.Run(2);

        game.Click(game.Screen.Size / 2);
        game.Click(game.Screen.Size / 2);
        game.RunUntil(() => lessons.TakeCoverTip.IsCompleted, seconds: 0.5f);
        // Compared as a pair, so a failure shows at once whether the speed or the message was left
        // behind.
        Assert.Equal((1, false), (Speed(game), game.Reads(MortarComes)));

        // The bot also closes the introduction of a runner who comes meanwhile.
        bot.FightUntil(() => game.Reads(SkillWaits), 15);
        game.Run(1);
        // A tenth of normal speed, compared with a tolerance because the value is a float that
        // need not be exactly 0.1.
        Assert.Equal(0.1f, Speed(game), tolerance: 0.01);
        game.Tap("cast_ability");
        game.RunUntil(() => lessons.UseAbility.IsCompleted, seconds: 1);
        Assert.Equal(1, Speed(game));

        // Nothing of it comes back after a defeat.
        game.LoseBattle();
        game.Tap("close");
        game.Tap("leave");
        game.RunUntil(() => game.Scene == SceneType.Hub);
        game.EnterMission("Mission_1_2");
        bot = new Bot(game) { CastsSkills = false };
        // Stops at the sixth kill or as soon as time slows. A lesson that came back would stop it
        // with a speed below 1, which the next check catches.
        bot.FightUntil(() => game.Location.CurrentKillCount > 5 || Speed(game) < 1);
        Assert.Equal(1, Speed(game));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_squad_that_is_in_cover_already_when_the_shell_comes_is_not_told_to()
    {
        using var game = new WholeGame();
        game.SkipIntroductions();
        var (lessons, _) = Enter(game, "Mission_1_2");
        game.Run(1);
        game.Click(game.Screen.Size / 2);
        game.Click(game.Screen.Size / 2);

        // No input follows the two clicks, so the lesson has to complete without any further
        // answer from the player.
        game.RunUntil(() => lessons.TakeCoverTip.IsCompleted, seconds: 40);
        game.Run(0.2f);
        Assert.Equal((1, false), (Speed(game), game.Reads(MortarComes)));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void The_third_mission_teaches_to_shoot_a_grenade_out_of_the_air(int seed)
    {
        using var game = new WholeGame(seed);
        var (lessons, bot) = Enter(game, "Mission_1_3");
        bot.FightUntil(() => game.Reads(GrenadeComes), 30);
        ShootGrenade(game, () => lessons.ThrowGrenade.IsCompleted);
        game.Run(0.1f);
        Assert.Equal((1, false), (Speed(game), game.Reads(GrenadeComes)));
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("Mission_1_6", CoreConstants.Tutorials.AUTO_SHOOT_UNLOCK, "auto_aim", false)]
    [InlineData("Mission_1_6", CoreConstants.Tutorials.AUTO_SHOOT_UNLOCK, "auto_aim", true)]
    [InlineData("Mission_1_8", CoreConstants.Tutorials.AUTO_CAST_UNLOCK, "auto_cast", false)]
    [InlineData("Mission_1_8", CoreConstants.Tutorials.AUTO_CAST_UNLOCK, "auto_cast", true)]
    public void An_automation_is_given_once_and_stays_as_the_player_leaves_it(string mission, string lesson, string button, bool isSwitchedOff)
    {
        using var game = new WholeGame();
        game.SkipIntroductions();
        // The button's name decides which property is watched, so a new row with another button
        // needs a case of its own here.
        var automation = button == "auto_aim" ? GameProperties.Booleans.PlayerAutoAim : GameProperties.Booleans.PlayerAutoCast;
        var (lessons, _) = Enter(game, mission);
        game.RunUntil(() => game.Reads("TUTORIAL_" + lesson), seconds: 1);
        // The automation is already on while its lesson still holds time back; it doesn't wait for
        // the lesson to end.
        Assert.Equal((true, true), (Speed(game) < 1, game.Get<GamePropertiesModel>().Get(automation)));
        if (isSwitchedOff)
            game.Tap(button);
        // Tapping the button answers the lesson, which must then end within 0.2 seconds. Left
        // alone, it may take up to 10 seconds to end by itself.
        game.RunUntil(() => lessons.Get(lesson).IsCompleted, seconds: isSwitchedOff ? 0.2f : 10);
        Assert.Equal(1, Speed(game));

        game.EnterMission(mission);
        // The second visit brings no slow motion and keeps the choice: switched off expects (1,
        // false), left on expects (1, true).
        Assert.Equal((1, !isSwitchedOff), (Speed(game), game.Get<GamePropertiesModel>().Get(automation)));
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_leaves_in_the_middle_of_a_lesson_finds_it_again(bool closesTheGame)
    {
        using var game = new WholeGame();
        WaitForSkill(game);
        if (closesTheGame)
            game.Restart();
        else
            game.LeaveBattle();
        // The slow motion of the abandoned battle must be gone before the next one starts, or it
        // could be mistaken for the lesson coming back.
        game.RunUntil(() => Speed(game) == 1);

        // The lessons are fetched again, since a restart may have replaced the model.
        var lessons = WaitForSkill(game);
        game.Tap("cast_ability");
        game.RunUntil(() => lessons.UseAbility.IsCompleted, seconds: 1);
        Assert.Empty(game.Errors);
    }

    // Whatever happens while the battle waits for the first skill, either time goes on or the player can still do what the lesson asks. And the battle ends.
    [Theory]
    [InlineData("nothing", true)]
    [InlineData("pause", true)]
    [InlineData("another hero", true)]
    [InlineData("small window", true)]
    [InlineData("John falls", false)]
    [InlineData("nobody to aim at", false)]
    [InlineData("automatic skills", false)]
    public void Waiting_for_the_first_skill_traps_nobody(string accident, bool stillWaits)
    {
        using var game = new WholeGame();
        var lessons = WaitForSkill(game);
        var john = game.Heroes.GetByKey(CoreConstants.Heroes.John)!;
        switch (accident)
        {
            case "pause":
                game.Back();
                game.Tap("Continue");
                break;
            case "another hero":
                game.Click(game.Shown().First(static element => element.Name == "select").Frame.Centre);
                break;
            case "small window":
                game.Screen.Size = new(360, 640);
                break;
            case "John falls":
                game.Defeat(john);
                break;
            case "nobody to aim at":
                game.FellEnemies();
                break;
            case "automatic skills":
                game.Switch(GameProperties.Booleans.PlayerAutoCast, true);
                break;
        }
        // Where the lesson should survive, a full second shows that it isn't merely slow to go
        // away. The other accidents get a moment to take effect.
        game.Run(stillWaits ? 1 : 0.2f);
        if (stillWaits)
        {
            Assert.True(Speed(game) < 1);
            game.Tap("cast_ability");
            game.RunUntil(() => lessons.UseAbility.IsCompleted, seconds: 1);
        }
        // After the skill is cast, or after an accident that makes the lesson pointless, time must
        // return to normal within 12 seconds without more input.
        game.RunUntil(() => Speed(game) == 1, seconds: 12);
        game.WinBattle();
        game.Tap("leave");
        game.RunUntil(() => game.Scene == SceneType.Hub);
        Assert.Equal(1, Speed(game));
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// The bot casts no skills, so the skill lesson is left for the test to answer.
    /// </summary>
    static (TutorialsModel Lessons, Bot Bot) Enter(WholeGame game, string mission)
    {
        game.EnterMission(mission);
        return (game.Get<TutorialsModel>(), new Bot(game) { CastsSkills = false });
    }

    /// <summary>
    /// Completes the cover lesson by command, so that the first thing the battle waits for is the
    /// skill. On a second visit in the same test that lesson is already completed, and the command
    /// is left out.
    /// </summary>
    static TutorialsModel WaitForSkill(WholeGame game)
    {
        game.SkipIntroductions();
        game.EnterMission("Mission_1_2");
        if (!game.Get<TutorialsModel>().TakeCoverTip.IsCompleted)
            game.Execute(new CompleteTutorialCommand(CoreConstants.Tutorials.TAKE_COVER));
        game.RunUntil(() => game.Reads(SkillWaits));
        game.Run(1);
        return game.Get<TutorialsModel>();
    }

    /// <summary>
    /// 1 is normal speed; anything lower means that something, here a lesson, holds time back.
    /// </summary>
    static float Speed(WholeGame game) => game.Host.Clock.SlowMotion;

    /// <summary>
    /// Presses and releases at the same point, then runs half a second more, so the clicks that
    /// follow come apart from this press.
    /// </summary>
    static void Hold(WholeGame game, float seconds)
    {
        game.Point(PointerAction.Press, game.Screen.Size / 2);
        game.Run(seconds);
        game.Point(PointerAction.Release, game.Screen.Size / 2);
        game.Run(0.5f);
    }

    // Follows the nearest grenade with the crosshair, as fast as a calm hand does.
    static void ShootGrenade(WholeGame game, Func<bool> isOver)
    {
        // Grenades that have reached their target drop out of the filter, so the crosshair only
        // follows those still on their way.
        var grenades = game.World.Filter.With<DestructibleShootTargetMarker>().With<ProjectileComponent>().Without<ProjectileReachedMarker>().Build();
        var hero = game.World.Filter.With<HeroSelectedMarker>().Build().First();
        var pointer = game.Screen.Size / 2;
        game.Run(1.5f);
        game.Point(PointerAction.Press, pointer);
        // Before each frame the pointer goes 8% of the remaining way. For a still target 100 units
        // off that is 8, then 7.36, so it closes in without jumping. With no grenade in the air it
        // stays where it is, but the move event is still sent.
        game.RunUntil(isOver, seconds: 10, () =>
        {
            if (!grenades.IsEmpty)
                pointer += game.Get<HeroSights>().WayTo(hero, game.World.Store<PositionComponent>().Get(grenades.First()).position) * 0.08f;
            game.Host.Input.Add(new PointerEvent(PointerAction.Move, pointer));
        });
        game.Point(PointerAction.Release, pointer);
    }
}
