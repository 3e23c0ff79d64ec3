using Game.Domain.Units;
using Game.ECS.Components.Movement;

namespace Game.ECS.Components.Units;

/// An enemy in the battle.
public struct UnitComponent
{
    public AliveUnitModel model;

    /// The shoot spot that the unit holds or walks to, if any.
    public Entity currentSpotEntity;

    /// The unit that carries this one, if any.
    public Entity parentEntity;

    public Entity selfEntity;

    /// Whether a taunt chose its present target.
    public bool inTaunt;

    public StateMachine<UnitComponent> stateMachine;
    public Vector3 healthBarUiOffset;

    /// Hits do their full damage, for a lesson that wants them to.
    public bool defenceDisabled;

    public readonly Vector3 position => stateMachine.World.Store<PositionComponent>().Get(selfEntity).position;
}
