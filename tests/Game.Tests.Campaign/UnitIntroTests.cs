using System.Numerics;
using Engine.Cameras;
using Engine.Ecs;
using Engine.Figures;
using Engine.Hosting;
using Game.Domain.MainMenu;
using Game.Domain.Units;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Game.ECS.Components.Units;
using Game.ECS.Systems.Units;

namespace Game.Tests.Campaign;

public sealed class UnitIntroTests : IDisposable
{
    readonly WholeGame game = new(seed: 2, preset: "hub");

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
        Assert.True(IsInputBlocked);
        game.Run(1.2f);
        Assert.False(IsInputBlocked);
        Assert.True(game.Get<UnitSpawnsModel>().Get("Runner").PreviewShown);

        // Neither in this battle nor in the next.
        game.Execute(new FinishUnitPreviewCommand("Runner"));
        game.EnterMission("Mission_1_2");
        new Bot(game).FightUntil(() => game.Location.CurrentKillCount > 12 || game.Host.Clock.IsPaused);
        Assert.False(game.Host.Clock.IsPaused);
    }

    // The hand goes on for a moment, on the street and on the heroes' cards.
    [Fact]
    public void Clicks_that_were_meant_for_the_fight_leave_an_introduction_open()
    {
        game.EnterMission("Mission_1_2");
        Vector2[] places = [game.Screen.Size / 2, .. game.Shown().Where(static element => element.Name == "select").Select(game.MiddleOf)];
        game.RunUntil(() => game.Host.Clock.IsPaused, beforeEachFrame: new Bot(game).Act);
        game.Point(PointerAction.Release, places[0]);
        for (var clicks = 0; clicks < 5; clicks++)
            foreach (var place in places)
                game.Click(place);
        game.Run(0.5f);
        Assert.True(game.Sees("New enemy"));

        game.Back();
        game.RunUntil(() => !game.Host.Clock.IsPaused);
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
        game.RunUntil(() => game.Host.Clock.IsPaused, seconds: 0.2f);
    }

    // Leaves and cloths count here, which are no obstacle to anything else.
    [Theory]
    [InlineData("Mission_1_2", "Runner")]
    [InlineData("Mission_1_6", "Shield")]
    [InlineData("Mission_1_8", "Marksman")]
    [InlineData("Mission_1_10", "Jumper")]
    [InlineData("Mission_1_13", "Shield")]
    public void Nothing_hides_the_face_of_a_new_kind_and_nothing_is_cut_open(string mission, string kind)
    {
        game.SkipIntroductions(except: kind);
        game.EnterMission(mission);
        var street = game.Host.Scenes.Track<Scenery>();
        Draw(street);
        new Bot(game).FightUntil(() => game.Host.Clock.IsPaused);
        game.Run(1);

        var camera = Camera.FindMain(game.Host.Scenes)!;
        var shown = game.Host.Scenes.Track<VirtualCamera>().ToArray().MaxBy(static one => one.Priority)!;
        var head = shown.Object.Parent!.Find("Head")!.Transform;
        var place = camera.WorldToViewport(head.Position, game.Screen.Size);
        Assert.InRange(place.X, 0.3f, 0.7f);
        Assert.InRange(place.Y, 0.5f, 0.85f);
        var eye = camera.Transform.Position;
        Assert.True(Vector3.Dot(head.Forward, Vector3.Normalize(eye - head.Position)) > 0.7f, "it looks away");
        Assert.Equal(1, shown.Object.Parent.Get<Figure>()!.Coat!.Opacity);
        foreach (var scenery in street)
        {
            for (var across = -0.3f; across < 0.4f; across += 0.1f)
                Assert.False(scenery.IsBetween(head.Position + camera.Transform.Right * across, eye), $"{scenery.Object} hides {head.Position} from {eye}");
            // What is nearer than the near plane isn't drawn.
            foreach (var corner in (ReadOnlySpan<Vector2>)[new(0, 0), new(0, 1), new(0.5f, 0.5f), new(1, 0), new(1, 1)])
                Assert.False(scenery.IsBetween(eye, camera.ViewportToWorld(new Vector3(corner, camera.Near), new Vector2(1600, 900))), $"{scenery.Object} is cut before {eye}");
        }
    }

    [Fact]
    public void Whoever_stands_before_a_new_kind_is_left_out_until_the_fight_goes_on()
    {
        game.SkipIntroductions();
        game.EnterMission("Mission_1_2");
        var enemies = game.World.Filter.With<UnitComponent>().With<UnitPreviewCameraComponent>().Build();
        game.RunUntil(() => enemies.Count > 1);
        var (intro, shown, body) = (game.Get<UnitIntroSystem>(), enemies[0], BodyOf(enemies[1]));
        intro.Focus(shown);
        var (eye, face) = (game.World.Store<UnitPreviewCameraComponent>().Get(shown).previewCamera.Transform.Position, BodyOf(shown).Transform.Position);
        intro.Unfocus(shown);

        body.Transform.Position = (eye + face) / 2;
        intro.Focus(shown);
        Assert.False(body.IsLive);
        Assert.True(BodyOf(shown).IsLive);
        intro.Unfocus(shown);
        Assert.True(body.IsLive);

        Figure BodyOf(Entity unit) => game.World.Store<TransformComponent>().Get(unit).transform.Object.Get<Figure>()!;
    }

    // Without a window nobody else makes the meshes.
    static void Draw(IEnumerable<Scenery> street) => Task.WaitAll([.. street.Select(scenery => scenery.Prepare())]);

    void Meet()
    {
        game.EnterMission("Mission_1_2");
        new Bot(game).FightUntil(() => game.Host.Clock.IsPaused);
        game.RunUntil(() => game.Sees("New enemy"));
    }
}
