using Engine.Hosting;
using Engine.Navigation;
using Game.Domain;
using Game.Domain.Campaigns;
using Game.Domain.Heroes;
using Game.ECS.Components.Common;
using Game.ECS.Components.MapHeroes;
using Game.ECS.Components.Missions;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Navigation;
using Game.ECS.Components.Weapons;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.MapHeroes;

/// Puts a hero on the map once it has missions.
public sealed class MapHeroSpawnSystem : SystemBase
{
    const float Acceleration = 7;

    // The enemies wait all around a mission. He keeps out of their circle.
    const float DistanceInRadii = 1.25f;

    [Inject] readonly HeroesModel heroes;
    [Inject] readonly CampaignsModel campaigns;
    [Inject] readonly PrefabCache prefabs;
    [Inject] readonly SceneTree scenes;

    Filter spawners;
    bool heroSpawned;

    public override void OnAwake()
    {
        spawners = World.Filter.With<MissionSpawnerComponent>().Build();
        heroSpawned = false;
    }

    public override void OnUpdate(float deltaTime)
    {
        if (heroSpawned || spawners.IsEmpty)
            return;
        if (heroes.GetByKey(CoreConstants.Heroes.John) is not { } hero)
        {
            Log.Error("Invalid map hero");
            return;
        }
        SpawnHero(hero, GetHeroSpawnPosition());
        heroSpawned = true;
    }

    // Before the mission that he has met and not yet done with, or else where the last one was.
    Vector3 GetHeroSpawnPosition()
    {
        var missions = campaigns.Current!.Locations;
        if (missions.FirstOrDefault(static mission => mission is { IsEncountered: true, IsVictoryShown: false }) is { } open)
            return open.MapPosition - Vector3.UnitZ * open.Def.spawnRadius * DistanceInRadii;
        return missions.LastOrDefault(static mission => mission.IsCompletedAtMap)?.MapPosition ?? Vector3.Zero;
    }

    void SpawnHero(HeroModel model, Vector3 position)
    {
        var made = prefabs.Get(CoreConstants.Prefabs.MAP_HERO).Instantiate(position, Quaternion.Identity, scenes.ActiveScene);
        var hero = made.Get<EntityProvider>()!.Entity;
        var config = made.Get<MapHeroConfig>()!;
        if (made.Get<NavigationAgent>() is { } agent)
        {
            (agent.Enabled, agent.MovesObject) = (false, false);
            Give(hero, new NavMeshAgentComponent { agent = agent });
        }
        Give(hero, new VisualRootComponent { root = config.visualRoot });
        Give(hero, new GameObjectComponent { gameObject = made });
        Give(hero, new TransformComponent { transform = made.Transform });
        Give(hero, new PositionComponent { position = position });
        Give(hero, new RotationComponent { rotation = Quaternion.Identity });
        Give(hero, new AccelerationComponent { value = Acceleration });
        Give(hero, new WeaponComponent { projectileSpawnPoint = config.projectileSpawnPoint, model = model.Weapon });
        Give(hero, new WeaponGunnerAnimatorComponent());
        Give(hero, new MapHeroComponent { model = model, selfEntity = hero, stateMachine = new(hero, World) });
        World.Store<MapHeroComponent>().Get(hero).stateMachine.StartSpawn();
    }

    void Give<T>(Entity hero, in T component) where T : struct => World.Store<T>().Set(hero, component);
}
