using Engine.Scenes;

namespace Velmora.TiledWorldGenerator;

/// <summary>Nothing in this game uses it. Holds the ground that a <see cref="GeneratorCulling"/> shows.</summary>
public sealed class Generator : Component
{
    /// <summary>What stands where.</summary>
    public Chunk Chunk { get; set; } = new();
}
