/*
 * Gathers a battle scene's points in one singleton; on initialisation the provider searches its
 * children for destructible and hero patrol points where those arrays are null.
 */
using Game.ECS.Scripts;

namespace Game.ECS.Components.Locations;

/// <summary>The points of a battle's scene that systems ask for.</summary>
public struct LocationComponent : ISingletonComponent
{
    public HeroSpawnPointConfig[] playerSpawnPoints;
    public DestructibleSpawnPointConfig[] destructibleSpawnPoints;
    public PatrolPointConfig[] heroPatrolPointsConfig;
}

public sealed class LocationProvider : Provider<LocationComponent>
{
    protected override void OnInitialised()
    {
        Value.destructibleSpawnPoints ??= Object.AllInChildren<DestructibleSpawnPointConfig>();
        // Only active points with isHeroPoint set get in, and an array that is already there, even
        // an empty one, is kept.
        Value.heroPatrolPointsConfig ??= [.. Object.AllInChildren<PatrolPointConfig>(includeInactive: false).Where(point => point.isHeroPoint)];
    }
}
