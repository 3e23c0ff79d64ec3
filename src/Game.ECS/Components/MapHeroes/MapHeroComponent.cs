using Game.Domain.Heroes;
using Game.ECS.Components.Movement;

namespace Game.ECS.Components.MapHeroes;

/// The hero who walks over the hub's map.
public struct MapHeroComponent : ISingletonComponent
{
    public HeroModel model;
    public Entity selfEntity;
    public StateMachine<MapHeroComponent> stateMachine;

    public readonly Vector3 position => stateMachine.World.Store<PositionComponent>().Get(selfEntity).position;
}

/// The enemy whom the hero aims at.
public struct MapHeroHasTargetMarker
{
    public Entity targetEntity;
}
