namespace Game.UI.Widgets.HubMenu;

/// <summary>Makes a widget the page of a tab. That is all it takes: a primary tab then has its button.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class HubPageAttribute(string tabKey) : Attribute
{
    public string TabKey => tabKey;

    public HubPageGround Ground { get; init; }

    /// <summary>How long the page takes to fade in.</summary>
    public float Seconds { get; init; } = 0.2f;
}

/// <summary>What lies between a page and the map.</summary>
public enum HubPageGround
{
    Transparent,
    Black,
    Blue,
}
