/*
 * Makes the map's hero on the first update that finds a mission spawner. SpawnHero instantiates
 * the prefab at the position in the hero's model, takes the entity from the prefab's
 * EntityProvider, sets the components that the other systems of the map's hero work with, and
 * starts the state machine. heroSpawned keeps this from happening twice, until OnAwake clears it.
 */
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

/// <summary>Puts a hero on the map once it has missions.</summary>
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
        // Without the hero's model heroSpawned stays false, so the next update looks again.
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
        // The prefab must have an EntityProvider and a MapHeroConfig. Only the NavigationAgent may
        // be missing.
        var hero = made.Get<EntityProvider>()!.Entity;
        var config = made.Get<MapHeroConfig>()!;
        if (made.Get<NavigationAgent>() is { } agent)
            World.SetNavigationAgent(hero, agent);
        World.Set(hero, new VisualRootComponent { root = config.visualRoot });
        World.Set(hero, new GameObjectComponent { gameObject = made });
        World.Set(hero, new TransformComponent { transform = made.Transform });
        // The same position as given to Instantiate, so that the entity and its game object start
        // in one place.
        World.Set(hero, new PositionComponent { position = model.MapPosition });
        World.Set(hero, new RotationComponent { rotation = Quaternion.Identity });
        World.Set(hero, new AccelerationComponent { value = Acceleration });
        World.Set(hero, new WeaponComponent { projectileSpawnPoint = config.projectileSpawnPoint, model = model.Weapon });
        World.Set(hero, new WeaponGunnerAnimatorComponent());
        World.Set(hero, new MapHeroComponent { model = model, selfEntity = hero, stateMachine = new(hero, World) });
        // Comes last, so that the hero has position, weapon and the rest before entering the first
        // state. The machine itself is part of MapHeroComponent, which therefore has to be stored
        // first.
        World.Store<MapHeroComponent>().Get(hero).stateMachine.StartSpawn();
    }
}
