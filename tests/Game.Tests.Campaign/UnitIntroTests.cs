using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Figures;
using Game.Domain.MainMenu;
using Game.Domain.Units;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;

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

    // The picture is looked at here as it is drawn, leaves and all. They are no obstacle to anything else.
    [Theory]
    [InlineData("Mission_1_2", "Runner")]
    [InlineData("Mission_1_6", "Shield")]
    [InlineData("Mission_1_8", "Marksman")]
    [InlineData("Mission_1_10", "Jumper")]
    public void Nothing_hides_the_face_of_a_new_kind(string mission, string kind)
    {
        game.SkipIntroductions(except: kind);
        game.EnterMission(mission);
        new Bot(game).FightUntil(() => game.Host.Clock.IsPaused);
        game.Run(1);

        var camera = Camera.FindMain(game.Host.Scenes)!;
        var shown = game.Host.Scenes.Track<VirtualCamera>().ToArray().MaxBy(static one => one.Priority)!;
        var head = shown.Object.Parent!.Find("Head")!.Transform;
        var place = camera.WorldToViewport(head.Position, game.Screen.Size);
        Assert.InRange(place.X, 0.3f, 0.7f);
        Assert.InRange(place.Y, 0.5f, 0.85f);
        var way = camera.Transform.Position - head.Position;
        Assert.True(Vector3.Dot(head.Forward, Vector3.Normalize(way)) > 0.7f, "it looks away");
        Assert.Equal(1, shown.Object.Parent.Get<Figure>()!.Coat!.Opacity);
        foreach (var scenery in game.Host.Scenes.Track<Scenery>())
            for (var across = -0.3f; across < 0.4f; across += 0.1f)
            {
                var point = head.Position + camera.Transform.Right * across;
                var nearest = point + way * (1 - camera.Near / way.Length());
                Assert.False(IsCrossed(MeshOf(scenery), scenery.Transform.InversePoint(point), scenery.Transform.InversePoint(nearest)), $"{scenery.Object} hides {head.Position} from {camera.Transform.Position}");
            }
    }

    static MeshData MeshOf(Scenery scenery)
    {
        scenery.Prepare().Wait();
        return scenery.TryGetMeshes(out var mesh, out _) ? mesh : throw new InvalidOperationException($"{scenery.Object} has no mesh");
    }

    static bool IsCrossed(MeshData mesh, Vector3 from, Vector3 to)
    {
        for (var i = 0; i < mesh.Indices.Count; i += 3)
        {
            var corner = mesh.Vertices[mesh.Indices[i]].Position;
            var (first, second) = (mesh.Vertices[mesh.Indices[i + 1]].Position - corner, mesh.Vertices[mesh.Indices[i + 2]].Position - corner);
            // Finds where the line between the two points crosses the triangle's plane, in parts of the triangle's sides.
            var axes = new Matrix4x4(first.X, first.Y, first.Z, 0, second.X, second.Y, second.Z, 0, from.X - to.X, from.Y - to.Y, from.Z - to.Z, 0, 0, 0, 0, 1);
            if (Matrix4x4.Invert(axes, out var inverse) && Vector3.Transform(from - corner, inverse) is { X: >= 0, Y: >= 0, Z: >= 0 and <= 1 } share && share.X + share.Y <= 1)
                return true;
        }
        return false;
    }

    void Meet()
    {
        game.EnterMission("Mission_1_2");
        new Bot(game).FightUntil(() => game.Host.Clock.IsPaused);
        game.RunUntil(() => game.Sees("New enemy"));
    }
}
