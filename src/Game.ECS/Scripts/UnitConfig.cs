using Engine.Navigation;

namespace Game.ECS.Scripts;

/// <summary>What every enemy's object is made of.</summary>
public sealed class UnitConfig : Component
{
    public EntityProvider entityProvider;
    public NavigationAgent? navMeshAgent;
    public Transform pointOfView;
    public Transform projectileSpawnPoint;

    /// <summary>Where those stand who guard this unit.</summary>
    public Transform? protectionPoint;

    public SceneObject? firingVisual;
    public SceneObject? soundObject;

    /// <summary>Name of the sound of a shot.</summary>
    public string? shotEvent;

    public Vector3 healthBarUiOffset;
}
