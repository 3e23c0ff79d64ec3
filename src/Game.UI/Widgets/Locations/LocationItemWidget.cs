using Engine.Ecs;
using Game.UI.Flows.Scenes;
using Game.UI.Views.Locations;

namespace Game.UI.Widgets.Locations;

/// <summary>Nothing in this game uses it. A place in a list of places. A click sends its team there at once.</summary>
public sealed class LocationItemWidget(string locationKey) : StatefulWidget
{
    public string LocationKey => locationKey;
}

sealed class LocationItemState : ViewState<LocationItemWidget>, ILocationItemState
{
    [Inject] readonly World world;

    public override WidgetViewReference View => UiConstants.Views.Locations.Item;

    public string LocationKey => Widget.LocationKey;

    public void Enter() => world.InitiateFlow(new RequestEnterLocationFlow(LocationKey));
}
