using Game.Domain.Heroes;
using Game.ECS.Components.Movement;

namespace Game.ECS.Components.Heroes;

/// A hero of the squad in a battle.
public struct HeroComponent
{
    public HeroModel model;
    public StateMachine<HeroComponent> stateMachine;
    public Entity selfEntity;
    /// How far the hero has risen from cover to aim, from 0 to 1.
    public float aimingWeight;
    /// How far the reload has come, from 0 to 1.
    public float reloading;
    /// Seconds until the hero thinks again of casting unasked.
    public float autoCastDelay;

    public readonly string Guid => model.Guid;

    public readonly string Key => model.Key;

    public readonly Vector3 position => stateMachine.World.Store<PositionComponent>().Get(selfEntity).position;
}
