namespace Velmora.TiledWorldGenerator;

/// <summary>A kind of ground that authors paint. In rules, "_wall" stands for every brush whose name begins with "wall", and "_" for all.</summary>
public sealed record Brush(string Name)
{
    internal bool Accepts(Brush? other) =>
        this == other || Name.StartsWith('_') && other != null && other.Name.AsSpan().StartsWith(Name.AsSpan(1), StringComparison.Ordinal);
}
