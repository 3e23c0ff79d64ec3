namespace Game.ECS.Scripts;

/// <summary>The places on a hero's body where weapon and effects are mounted.</summary>
public sealed class HeroBodySkinConfig : Component
{
    public Transform characterRoot;
    public Transform aimTransform;
    public Transform rightSocket;
    public Transform leftSocket;
    public Transform originSocket;
    /// <summary>Name of the sound that the hero makes when hit.</summary>
    public string? hurtSound;
}
