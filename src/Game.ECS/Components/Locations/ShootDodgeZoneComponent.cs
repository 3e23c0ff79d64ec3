namespace Game.ECS.Components.Locations;

/// <summary>The room around a shoot spot in which a unit dodges.</summary>
public struct ShootDodgeZoneComponent
{
    public Transform root;
    public Vector3 maxPatrolOffset;
}

public sealed class ShootDodgeZoneProvider : Provider<ShootDodgeZoneComponent>
{
    protected override void OnInitialised() => Value.root ??= Transform;
}
