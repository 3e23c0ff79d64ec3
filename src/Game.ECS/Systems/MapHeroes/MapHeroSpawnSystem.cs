using Engine.Hosting;
using Engine.Navigation;
using Game.Domain;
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

    [Inject] readonly HeroesModel heroes;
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
        SpawnHero(hero);
        heroSpawned = true;
    }

    void SpawnHero(HeroModel model)
    {
        var made = prefabs.Get(CoreConstants.Prefabs.MAP_HERO).Instantiate(model.MapPosition, Quaternion.Identity, scenes.ActiveScene);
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
        Give(hero, new PositionComponent { position = model.MapPosition });
        Give(hero, new RotationComponent { rotation = Quaternion.Identity });
        Give(hero, new AccelerationComponent { value = Acceleration });
        Give(hero, new WeaponComponent { projectileSpawnPoint = config.projectileSpawnPoint, model = model.Weapon });
        Give(hero, new WeaponGunnerAnimatorComponent());
        Give(hero, new MapHeroComponent { model = model, selfEntity = hero, stateMachine = new(hero, World) });
        World.Store<MapHeroComponent>().Get(hero).stateMachine.StartSpawn();
    }

    void Give<T>(Entity hero, in T component) where T : struct => World.Store<T>().Set(hero, component);
}
