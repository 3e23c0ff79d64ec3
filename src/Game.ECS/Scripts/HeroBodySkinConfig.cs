namespace Game.ECS.Scripts;

/// The places on a hero's body where weapon and effects are mounted.
public sealed class HeroBodySkinConfig : Component
{
    public Transform characterRoot;
    public Transform aimTransform;
    public Transform rightSocket;
    public Transform leftSocket;
    public Transform originSocket;
    /// Name of the sound that the hero makes when hit.
    public string? hurtSound;
}
