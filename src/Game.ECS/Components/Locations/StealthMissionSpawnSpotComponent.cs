using Game.ECS.Scripts;

namespace Game.ECS.Components.Locations;

/// Where a unit walks about that has not seen the heroes yet.
public struct StealthMissionSpawnSpotComponent
{
    public Transform root;

    /// The zone that the unit belongs to.
    public int pointNumber;

    public float heroDetectRadius;
    public float heroDetectAngle;
    public PatrolPointConfig[] patrolPointConfigs;
    public bool randomEnemyFromSpawns;
    public bool grounded;

    /// The unit that stands here when it is not a random one.
    public string? specificUnit;
}

public sealed class StealthMissionSpawnSpotProvider : Provider<StealthMissionSpawnSpotComponent>
{
    protected override void OnInitialised()
    {
        Value.root ??= Transform;
        Value.patrolPointConfigs ??= Object.AllInChildren<PatrolPointConfig>();
    }
}
