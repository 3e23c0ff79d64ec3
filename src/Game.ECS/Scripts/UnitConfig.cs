using Engine.Navigation;

namespace Game.ECS.Scripts;

/// What every enemy's object is made of.
public sealed class UnitConfig : Component
{
    public EntityProvider entityProvider;
    public NavigationAgent? navMeshAgent;
    public Transform pointOfView;
    public Transform projectileSpawnPoint;

    /// Where those stand who guard this unit.
    public Transform? protectionPoint;

    public SceneObject? firingVisual;
    public SceneObject? soundObject;

    /// Name of the sound of a shot.
    public string? shotEvent;

    public Vector3 healthBarUiOffset;
}
