using System.Numerics;
using Engine.Canvas;
using Game.UI.Widgets.Tutorials;
using Velmora.UI.Tutorials;

namespace Game.Tests.UI;

public sealed class TutorialTests : IDisposable
{
    readonly PlayedInterface played = new();

    public void Dispose()
    {
        played.Dispose();
        TutorialObjectGlobal.Clear();
    }

    [Fact]
    public void The_spotlight_follows_the_sign_until_the_player_taps()
    {
        var sign = played.Canvas.Column.Add(new Element { Width = 300, Height = 100, IsShown = false });
        TutorialObjectGlobal.Register("heroes", "burst", sign);
        TutorialObjectGlobal.Enable("heroes", "burst");
        var taps = 0;
        played.Show(new TutorialWidget("Tutorial_25_Burst_Menu") { OnTap = () => taps++ });
        foreach (var place in new Vector2[] { new(200, -300), new(-100.3f, 699.6f) })
        {
            sign.Position = place;
            played.Wait(0.1);
            Assert.Equal(CentreOf(sign), CentreOf(played["spotlight"]));
            // Otherwise a bright line could stay between the shades round it.
            var corner = Vector2.Transform(Vector2.Zero, played["spotlight"].ToCanvas);
            Assert.Equal(Vector2.Round(corner), corner);
            Assert.False(played["shade"].IsShown);
        }

        played.Tap(sign);
        Assert.Equal(1, taps);

        TutorialObjectGlobal.Disable("heroes", "burst");
        played.Frame();
        Assert.True(played["shade"].IsShown);
        Assert.False(played["spotlight"].IsShown);
    }

    [Fact]
    public void The_sign_on_the_upper_page_is_meant_and_is_scrolled_into_view()
    {
        var covered = played.Canvas.Column.Add(new Element { Width = 300, Height = 100, IsShown = false });
        var list = played.Canvas.Column.Add(new Scroll { Height = 600 });
        list.Add(new Element { Height = 3000 });
        var sign = list.Add(new Element { Height = 100 }).Add(new Element { IsShown = false });
        TutorialObjectGlobal.Register("heroes", "John", covered);
        TutorialObjectGlobal.Register("heroes", "John", sign);
        TutorialObjectGlobal.Enable("heroes", "John");
        played.Wait(1);

        Assert.Same(sign, TutorialObjectGlobal.Shown);
        Assert.InRange(CentreOf(sign).Y - CentreOf(list).Y, -300, 300);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_popup_shows_who_speaks_and_what_about(bool withTransition)
    {
        played.Show(new TutorialPopupWidget("Tutorial_20_Equipment") { WithTransition = withTransition });
        Assert.Equal(withTransition, IsAway());
        played.Wait(1);
        Assert.False(IsAway());

        bool IsAway() => CentreOf(played["tutor"]).X < 0 && played["topic"].ToCanvas.M11 == 0;
    }

    static Vector2 CentreOf(Element element) => Vector2.Round(Vector2.Transform(element.Frame.Size / 2, element.ToCanvas));
}
