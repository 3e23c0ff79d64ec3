namespace Game.ECS.Components.Weapons;

/// The sound of a shooter's rounds, and where it comes from.
public struct SoundWeaponComponent
{
    public string shotEvent;
    public Transform shotRoot;
}
