using Game.Domain.Units;
using Game.ECS.Components.Movement;

namespace Game.ECS.Components.Units;

/// <summary>An enemy in the battle.</summary>
public struct UnitComponent
{
    public AliveUnitModel model;

    /// <summary>The shoot spot that the unit holds or walks to, if any.</summary>
    public Entity currentSpotEntity;

    /// <summary>The unit that carries this one, if any.</summary>
    public Entity parentEntity;

    public Entity selfEntity;

    /// <summary>Whether a taunt chose its present target.</summary>
    public bool inTaunt;

    public StateMachine<UnitComponent> stateMachine;
    public Vector3 healthBarUiOffset;

    /// <summary>Hits do their full damage, for a lesson that wants them to.</summary>
    public bool defenceDisabled;

    public readonly Vector3 position => stateMachine.World.Store<PositionComponent>().Get(selfEntity).position;
}
