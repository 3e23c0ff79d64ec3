namespace Game.UI.Views.Locations;

public interface ILocationItemState
{
    string LocationKey { get; }

    void Enter();
}

/// <summary>Nothing in this game uses it. Shows a <see cref="Widgets.Locations.LocationItemWidget"/>.</summary>
public sealed class LocationItemView : AutoView<ILocationItemState>
{
    protected override AutoViewVariableBinding[] Variables => [this.Variable("location_key", () => State.LocationKey, "Mission_1_1")];

    protected override AutoViewEventBinding[] Events => [this.Event("enter", () => State.Enter())];
}
