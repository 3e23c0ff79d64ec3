namespace Game.ECS.Scripts;

/// <summary>The mounting points of a weapon, and its sounds.</summary>
public sealed class WeaponSkinConfig : Component
{
    public Transform projectileSpawnPoint;

    /// <summary>Name of the sound of a shot.</summary>
    public string shotEvent;

    public Transform leftHandSocket;

    /// <summary>Flashes that a cast's timeline switches on.</summary>
    public SceneObject timelineMuzzle;
}
