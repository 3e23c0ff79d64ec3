using Engine.Ecs;

namespace Velmora.Ecs;

/// <summary>Base of the game's systems. One object of each class serves every scene: what belongs to a battle is set in OnAwake and undone in Dispose.</summary>
public abstract class SystemBase : ISystem
{
    /// <inheritdoc/>
    public World World { get; set; } = World.Default;

    /// <inheritdoc/>
    public virtual void OnAwake() { }

    /// <inheritdoc/>
    public abstract void OnUpdate(float deltaTime);

    /// <inheritdoc/>
    public virtual void Dispose() { }
}
