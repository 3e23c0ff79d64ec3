using System.Numerics;
using Engine.Widgets;
using Engine.Widgets.Layout;
using Game.UI.Views.Locations;
using UiViews = Game.UI.UiConstants.Views;

namespace Game.Tests.UI;

public sealed class StarsItemTests
{
    [Theory]
    [InlineData(2)]
    [InlineData(5)]
    public void The_room_decides_how_many_stars_are_seen(int stars)
    {
        using var played = new PlayedInterface();
        played.States.Register(typeof(StarsWidget), static () => new StarsState());

        played.Show(new Container(new StarsWidget(new Vector2(stars * 40, 40))));

        Assert.Equal(stars * 40, played["rt"].Frame.Width);
        Assert.Empty(played.Errors);
    }

    sealed class StarsWidget(Vector2 room) : StatefulWidget
    {
        public Vector2 Room => room;
    }

    sealed class StarsState : ViewState<StarsWidget>, IStarsItemState
    {
        public override WidgetViewReference View => UiViews.Locations.Stars;

        public Vector2 SizeDelta => Widget.Room;

        public string TierIndex => "2";

        public bool WithTransparency => true;
    }
}
