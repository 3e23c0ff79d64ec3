using Engine.Drawing;

namespace Velmora.TiledWorldGenerator;

/// <summary>Nothing in this game uses it. What a rule expects of a cell. "_wall" stands for every brush whose name begins with "wall", and "_" for all.</summary>
public record BrushAbstract(string Name)
{
    /// <summary>How maps show it.</summary>
    public Colour Color { get; init; } = Colour.White;

    /// <summary>What authors are told about it.</summary>
    public virtual string Info => "This is an abstract brush";

    /// <summary>Reads a name as documents write it.</summary>
    public static BrushAbstract Parse(string text) => text.StartsWith('_') ? new BrushAbstract(text) : Brush.Parse(text);

    /// <summary>The colour of a brush. Where there is none, red shows the gap.</summary>
    public static Colour GetBrushColor(BrushAbstract? brush) => brush?.Color ?? new Colour(255, 0, 0);

    /// <summary>Brushes of one kind and name are the same, whatever their colours.</summary>
    public virtual bool Equals(BrushAbstract? other) => other != null && EqualityContract == other.EqualityContract && Name == other.Name;

    /// <inheritdoc/>
    public override int GetHashCode() => Name.GetHashCode(StringComparison.Ordinal);

    internal bool Accepts(BrushAbstract other) =>
        this == other || Name.StartsWith('_') && other.Name.AsSpan().StartsWith(Name.AsSpan(1), StringComparison.Ordinal);
}
