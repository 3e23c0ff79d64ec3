using Game.ECS.Components.Camera;
using Game.ECS.Components.Common;
using Game.ECS.Components.MapHeroes;

namespace Game.ECS.Systems.MapHeroes;

/// <summary>Keeps the map's hero in the picture, and comes nearer for a fight. The angles of the cameras are set in the scene.</summary>
public sealed class MapHeroCameraFollowSystem : SystemBase
{
    [Inject] readonly ComponentStore<TransformComponent> transforms;

    SingletonFilter<MapCameraComponent> cameras;
    SingletonFilter<MapHeroComponent> hero;

    public override void OnAwake()
    {
        cameras = World.FilterSingleton<MapCameraComponent>();
        hero = World.FilterSingleton<MapHeroComponent>();
    }

    public override void OnUpdate(float deltaTime)
    {
        if (!cameras.IsValid || !hero.IsValid)
            return;
        var (travel, fight) = (cameras.Instance.travelCamera, cameras.Instance.fightCamera);
        var isFighting = hero.Instance.stateMachine.StateIs(MapHeroFsm.Fight);
        travel.Follow = fight.Follow = transforms.Get(hero.Entity).transform;
        (travel.Object.Active, fight.Object.Active) = (!isFighting, isFighting);
    }
}
