namespace Game.ECS.Scripts;

/// The places on a weapon, and its voice.
public sealed class WeaponSkinConfig : Component
{
    public Transform projectileSpawnPoint;

    /// Name of the sound of a shot.
    public string shotEvent;

    public Transform leftHandSocket;

    /// Flashes that a cast's timeline switches on.
    public SceneObject timelineMuzzle;
}
