namespace Engine.Widgets;

/// <summary>Names a view: a view file by its address, or a view that is made in code.</summary>
public sealed record WidgetViewReference
{
    /// <summary>Names the view file at an address.</summary>
    public WidgetViewReference(string address) => Address = address;

    /// <summary>Names a view that code makes.</summary>
    public WidgetViewReference(string name, Func<IView> create) => (Address, Create) = (name, create);

    /// <summary>No view: nothing is seen.</summary>
    public static WidgetViewReference None { get; } = new("");

    /// <summary>The file's address, or what the code calls the view.</summary>
    public string Address { get; }

    internal Func<IView>? Create { get; }

    /// <summary>Names the view file at an address.</summary>
    public static implicit operator WidgetViewReference(string address) => new(address);

    /// <inheritdoc/>
    public override string ToString() => $"view '{Address}'";
}
