using Game.Domain.Heroes;
using Game.ECS.Components.Movement;

namespace Game.ECS.Components.Heroes;

/// <summary>A hero of the squad in a battle.</summary>
public struct HeroComponent
{
    public HeroModel model;
    public StateMachine<HeroComponent> stateMachine;
    public Entity selfEntity;
    /// <summary>How far the hero has risen from cover to aim, from 0 to 1.</summary>
    public float aimingWeight;
    /// <summary>How far the reload has come, from 0 to 1.</summary>
    public float reloading;
    /// <summary>Seconds until the hero thinks again of casting unasked.</summary>
    public float autoCastDelay;

    public readonly string Guid => model.Guid;

    public readonly string Key => model.Key;

    public readonly Vector3 position => stateMachine.World.Store<PositionComponent>().Get(selfEntity).position;
}
