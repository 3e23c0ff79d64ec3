using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>Marks ground that can be walked on: a level area around its object, without the places where colliders stand.</summary>
public sealed class NavigationSurface : Component
{
    NavigationMesh? mesh;

    /// <summary>Size of the area along the world's X and Z.</summary>
    public Vector2 Size { get; set; } = new(50);

    /// <summary>Layers whose colliders stand in the way. Walkers themselves belong on others.</summary>
    public LayerMask Obstacles { get; set; } = Layer.Default;

    /// <summary>How far walkers keep their middle from obstacles.</summary>
    public float AgentRadius { get; set; } = 0.4f;

    /// <summary>What hangs higher than this does not stand in the way.</summary>
    public float AgentHeight { get; set; } = 2;

    /// <summary>Walkers step onto what is no higher than this, such as a kerb.</summary>
    public float StepHeight { get; set; } = 0.3f;

    /// <summary>The walkable ground as it was at the last build; the first look at it builds it.</summary>
    public NavigationMesh Mesh => mesh ?? Build();

    /// <summary>Builds the mesh from the colliders that are live now. Walkers on their way look for a new path.</summary>
    public NavigationMesh Build() => mesh = new NavigationMesh(this);
}
