namespace Game.ECS.Components.Locations;

/// The room around a shoot spot in which a unit dodges.
public struct ShootDodgeZoneComponent
{
    public Transform root;
    public Vector3 maxPatrolOffset;
}

public sealed class ShootDodgeZoneProvider : Provider<ShootDodgeZoneComponent>
{
    protected override void OnInitialised() => Value.root ??= Transform;
}
