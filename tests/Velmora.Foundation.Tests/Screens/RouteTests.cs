using System.Numerics;
using Engine.Cameras;
using Engine.Canvas;
using Engine.Scenes;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Velmora.Scripts;
using Velmora.UI.Routes;

namespace Velmora.Foundation.Tests.Screens;

public sealed class RouteTests : IDisposable
{
    static readonly RouteSettings Settings = new("page", ModalType.Popup);
    static readonly PageBuilder Page = static (_, _, _) => new TextWidget("page") { Height = 1920 };

    readonly TestInterface ui = new(("ui/Ground.xml", """<view class="OverlayView"><backdrop name="bg"/><panel name="child"/></view>"""));
    readonly Camera camera;

    public RouteTests()
    {
        MainCameraControl.Init(ui.App.Host.Scenes);
        camera = new SceneObject("Camera", ui.App.Host.Scenes.Root).Add<Camera>();
    }

    public static TheoryData<Func<Route>, int, float, Vector2> OnTheWay => new()
    {
        { () => new FadeRoute(Settings, Page, 0.4f, 0.2f), 12, 0.5f, Vector2.Zero },
        { () => new SlideRightRoute(Settings, Page, 0.4f, 0.2f), 12, 1, new Vector2(540, 0) },
        { () => new SlideDownRoute(Settings, Page), 3, 0.333f, new Vector2(0, -256) },
    };

    Element Shown => FindText(ui.Canvas)!;

    public void Dispose() => ui.Dispose();

    [Theory]
    [MemberData(nameof(OnTheWay))]
    public void Pages_come_in_their_own_ways(Func<Route> route, int frames, float alpha, Vector2 place)
    {
        ui.Screens.Push(route());
        Play(frames + 1);
        Assert.Equal(alpha, AlphaOf(Shown), 0.01f);
        Assert.Equal(place.X, Shown.ToCanvas.M31, 1f);
        Assert.Equal(place.Y, Shown.ToCanvas.M32, 1f);
    }

    [Fact]
    public void A_popup_springs_up_past_its_size_and_shrinks_when_it_goes()
    {
        ui.Screens.Push(new ScaleOutOverlayRoute("ui/Ground", Settings, Page));
        Play(1 + 8);
        Assert.Equal(1.06f, Shown.ToCanvas.M11, 0.01f);
        ui.Wait(0.2);
        Assert.Equal(1, Shown.ToCanvas.M11);

        ui.Screens.Pop();
        Play(5);
        Assert.Equal(0.9f, Shown.ToCanvas.M11, 0.02f);
        Assert.Equal(0.5f, AlphaOf(Shown), 0.1f);
        Assert.Equal(0.5f, ui.Canvas.Find("bg")!.Alpha, 0.1f);
    }

    [Fact]
    public void The_world_is_not_drawn_while_a_page_covers_it()
    {
        ui.Screens.Push(new ScaleOutOverlayRoute("ui/Ground", Settings, Page, disableCamera: true));
        ui.Wait(0.2);
        Assert.True(camera.IsLive);
        ui.Wait(0.1);
        Assert.False(camera.IsLive);

        ui.Screens.Push(new SlideDownOverlayRoute("ui/Ground", Settings, Page, disableCamera: true));
        ui.Wait(0.3);
        ui.Screens.Pop();
        ui.Wait(0.3);
        Assert.False(camera.IsLive);

        ui.Screens.Pop();
        Play(1);
        Assert.True(camera.IsLive);
    }

    void Play(int frames)
    {
        for (var i = 0; i < frames; i++)
            ui.App.Host.Frame();
    }

    static float AlphaOf(Element? element) => element == null ? 1 : element.Alpha * AlphaOf(element.Parent);

    static Element? FindText(Element element) => element as Text ?? element.Children.Select(FindText).FirstOrDefault(text => text != null);
}
