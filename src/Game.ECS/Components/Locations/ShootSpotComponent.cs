using Game.Domain.Definitions;

namespace Game.ECS.Components.Locations;

/// <summary>Where a unit stands and fights.</summary>
public struct ShootSpotComponent
{
    public Transform root;

    /// <summary>Whether units appear here instead of walking here.</summary>
    public bool spawnAt;

    public bool hasCover;
    public bool bossOnly;
    public bool flying;
    public List<Entity> linkedSpawnSpots;
    public List<Entity> occupiedEntities;
    public WeaponRange range;
}

public sealed class ShootSpotProvider : Provider<ShootSpotComponent>
{
    protected override void OnInitialised()
    {
        Value.root ??= Transform;
        (Value.linkedSpawnSpots, Value.occupiedEntities) = ([], []);
    }
}
