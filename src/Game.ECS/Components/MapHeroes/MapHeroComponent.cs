using Game.Domain.Heroes;
using Game.ECS.Components.Movement;

namespace Game.ECS.Components.MapHeroes;

/// <summary>The hero who walks over the hub's map.</summary>
public struct MapHeroComponent : ISingletonComponent
{
    public HeroModel model;
    public Entity selfEntity;
    public StateMachine<MapHeroComponent> stateMachine;

    public readonly Vector3 position => stateMachine.World.Store<PositionComponent>().Get(selfEntity).position;
}

/// <summary>The enemy whom the hero aims at.</summary>
public struct MapHeroHasTargetMarker
{
    public Entity targetEntity;
}
