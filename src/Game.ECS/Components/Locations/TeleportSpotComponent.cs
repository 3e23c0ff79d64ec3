/*
 * Describes a landing place by its transform, weapon range and raid boss flag; a null root becomes
 * the provider's own Transform.
 */
using Game.Domain.Definitions;

namespace Game.ECS.Components.Locations;

/// <summary>Where units jump and teleport to.</summary>
public struct TeleportSpotComponent
{
    public Transform root;
    public bool onlyRaidBoss;
    public WeaponRange range;
}

public sealed class TeleportSpotProvider : Provider<TeleportSpotComponent>
{
    protected override void OnInitialised() => Value.root ??= Transform;
}
