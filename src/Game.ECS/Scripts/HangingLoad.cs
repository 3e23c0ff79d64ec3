namespace Game.ECS.Scripts;

/// <summary>What hangs over its place until it is shot down.</summary>
public sealed class HangingLoad : Component
{
    /// <summary>It falls by its height over the place.</summary>
    public SceneObject load;
}
