using Engine.Animation;

namespace Game.ECS.Components.Weapons;

/// What is seen and heard of a weapon while it is reloaded.
public struct WeaponReloadVisualComponent
{
    public Transform? magazineRoot;
    public SceneObject? magazine;

    /// Carries the magazine. It hangs on the root, or on the hand that changes the magazine.
    public SceneObject? magazinePivot;

    public string? ejectSoundEvent;
    public string? rechamberSoundEvent;

    /// What a weapon without a magazine does instead.
    public Timeline? rechamberSequencer;

    /// Where the magazine sits on its pivot while it is in the weapon.
    public Vector3 originOffset;
}

public sealed class WeaponReloadVisualProvider : Provider<WeaponReloadVisualComponent>
{
    protected override void OnAwake()
    {
        if (Value is not { magazineRoot: { } root, magazine: { } magazine })
            return;
        Value.magazinePivot = new SceneObject("MagazinePivot", root.Object);
        magazine.SetParent(Value.magazinePivot);
        Value.originOffset = magazine.Transform.LocalPosition;
    }
}
