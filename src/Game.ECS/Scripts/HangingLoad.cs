namespace Game.ECS.Scripts;

/// What hangs over its place until it is shot down.
public sealed class HangingLoad : Component
{
    /// It falls by its height over the place.
    public SceneObject load;
}
