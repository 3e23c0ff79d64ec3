namespace Game.ECS.Components.Weapons;

/// What is heard of a weapon while it is reloaded. What is seen is a move of whoever holds it.
public struct WeaponReloadVisualComponent
{
    public string? ejectSoundEvent;
    public string? rechamberSoundEvent;
}

public sealed class WeaponReloadVisualProvider : Provider<WeaponReloadVisualComponent>;
