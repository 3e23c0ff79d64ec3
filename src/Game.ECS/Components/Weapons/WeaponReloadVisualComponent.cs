namespace Game.ECS.Components.Weapons;

/// <summary>What is heard of a weapon while it is reloaded. What is seen is a move of whoever holds it.</summary>
public struct WeaponReloadVisualComponent
{
    public string? ejectSoundEvent;
    public string? rechamberSoundEvent;
}

public sealed class WeaponReloadVisualProvider : Provider<WeaponReloadVisualComponent>;
