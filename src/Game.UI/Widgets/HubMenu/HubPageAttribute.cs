namespace Game.UI.Widgets.HubMenu;

/// Makes a widget the page of a tab. That is all it takes: a primary tab then has its button.
[AttributeUsage(AttributeTargets.Class)]
public sealed class HubPageAttribute(string tabKey) : Attribute
{
    public string TabKey => tabKey;

    public HubPageGround Ground { get; init; }

    /// How long the page takes to fade in.
    public float Seconds { get; init; } = 0.2f;
}

/// What lies between a page and the map.
public enum HubPageGround
{
    Transparent,
    Black,
    Blue,
}
