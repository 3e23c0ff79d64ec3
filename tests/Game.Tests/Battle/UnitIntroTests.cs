/*
 * Checks the pause in which a new kind of enemy is introduced: that it comes once, gives control
 * back, and gets on with the pause menu. Meet brings each test to the open introduction, with the
 * clock paused; the tests then close it and watch the clock, the HUD and the block on input.
 */
using Game.Domain.MainMenu;
using Game.Domain.Units;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;

namespace Game.Tests.Battle;

public sealed class UnitIntroTests : IDisposable
{
    readonly WholeGame game = new(preset: "hub");

    public void Dispose() => game.Dispose();

    bool IsInputBlocked => !game.World.Filter.With<HeroSelectedMarker>().With<InputBlockedMarker>().Build().IsEmpty;

    [Fact]
    public void A_new_kind_is_introduced_once_and_the_fight_goes_on()
    {
        Meet();
        Assert.False(game.Get<MainMenuStateModel>().HudIsVisible);

        game.Tap("close");
        game.RunUntil(() => !game.Host.Clock.IsPaused);
        Assert.True(game.Get<MainMenuStateModel>().HudIsVisible);
        // Input comes back later than the clock: still blocked when time resumes, free 1.2 s
        // afterwards.
        Assert.True(IsInputBlocked);
        game.Run(1.2f);
        Assert.False(IsInputBlocked);
        Assert.True(game.Get<UnitSpawnsModel>().Get("Runner").PreviewShown);

        // Neither in this battle nor in the next.
        game.Execute(new FinishUnitPreviewCommand("Runner"));
        game.EnterMission("Mission_1_2");
        // The fight stops at 13 kills or at a pause, and a pause here would mean that the Runner
        // was introduced again.
        new Bot(game).FightUntil(() => game.Location.CurrentKillCount > 12 || game.Host.Clock.IsPaused);
        Assert.False(game.Host.Clock.IsPaused);
    }

    [Fact]
    public void Whoever_leaves_the_window_during_an_introduction_comes_back_to_the_pause_menu()
    {
        Meet();
        game.Screen.HasFocus = false;
        game.Run(0.5f);
        game.Screen.HasFocus = true;
        game.Tap("close");

        game.RunUntil(() => game.Sees("Exit"));
        Assert.True(game.Host.Clock.IsPaused);
        game.Tap("Continue");
        game.Run(0.5f);
        Assert.False(game.Host.Clock.IsPaused || IsInputBlocked);
    }

    [Fact]
    public void Whoever_wants_a_pause_right_after_an_introduction_gets_it_at_once()
    {
        Meet();
        game.Tap("close");
        game.RunUntil(() => !game.Host.Clock.IsPaused);
        game.Screen.HasFocus = false;
        // The limit of 0.2 s carries the check, as no assertion follows.
        game.RunUntil(() => game.Host.Clock.IsPaused, seconds: 0.2f);
    }

    void Meet()
    {
        game.EnterMission("Mission_1_2");
        new Bot(game).FightUntil(() => game.Host.Clock.IsPaused);
        // The clock stops before the window can be seen, so a tap on "close" has to wait for its
        // title.
        game.RunUntil(() => game.Sees("New enemy"));
    }
}
