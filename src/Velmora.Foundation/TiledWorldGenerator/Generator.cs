using Engine.Scenes;

namespace Velmora.TiledWorldGenerator;

/// <summary>Holds the ground that a <see cref="GeneratorCulling"/> shows.</summary>
public sealed class Generator : Component
{
    /// <summary>What stands where.</summary>
    public Chunk Chunk { get; set; } = new();
}
