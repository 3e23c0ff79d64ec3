namespace Game.ECS.Components.Units;

/// <summary>A weapon that turns to its target by itself, so far in degrees.</summary>
public struct UnitWeaponVisualRootComponent
{
    public Transform root;
    public Vector3 maxRotationAngles;
}

public sealed class UnitWeaponVisualRootProvider : Provider<UnitWeaponVisualRootComponent>;
