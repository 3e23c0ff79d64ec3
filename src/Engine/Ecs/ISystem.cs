namespace Engine.Ecs;

/// <summary>One rule of the game, applied to all entities that it concerns.</summary>
/// <remarks>The same instance serves one scene after the other: what belongs to a scene is set up in <see cref="OnAwake"/> and undone in Dispose.</remarks>
public interface ISystem : IDisposable
{
    /// <summary>The world of the group that the system was added to.</summary>
    World World { get; set; }

    /// <summary>Runs once for each group that the system is in, before the group's first update.</summary>
    void OnAwake();

    /// <summary>Runs every frame with the scaled seconds since the last one.</summary>
    void OnUpdate(float deltaTime);
}
