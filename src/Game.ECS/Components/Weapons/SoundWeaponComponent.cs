namespace Game.ECS.Components.Weapons;

/// <summary>The sound of a shooter's rounds, and where it comes from.</summary>
public struct SoundWeaponComponent
{
    public string shotEvent;
    public Transform shotRoot;
}
