using Game.ECS.Scripts;

namespace Game.ECS.Components.Locations;

/// <summary>Where a unit walks about that has not seen the heroes yet.</summary>
public struct StealthMissionSpawnSpotComponent
{
    public Transform root;

    /// <summary>The zone that the unit belongs to.</summary>
    public int pointNumber;

    public float heroDetectRadius;
    public float heroDetectAngle;
    public PatrolPointConfig[] patrolPointConfigs;
    public bool randomEnemyFromSpawns;
    public bool grounded;

    /// <summary>The unit that stands here when it is not a random one.</summary>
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
