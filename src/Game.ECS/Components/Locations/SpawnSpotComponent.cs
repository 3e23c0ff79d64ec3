/*
 * Describes a spawn place by its transform and flying flags; a null root becomes the provider's
 * own Transform.
 */
namespace Game.ECS.Components.Locations;

/// <summary>Where units come from.</summary>
public struct SpawnSpotComponent
{
    public Transform root;
    public bool flying;
    public bool onlyFlyingBoss;
}

public sealed class SpawnSpotProvider : Provider<SpawnSpotComponent>
{
    protected override void OnInitialised() => Value.root ??= Transform;
}
