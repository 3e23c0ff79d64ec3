namespace Game.ECS.Components.Input;

/// What the player's hand does in this frame.
public struct InputComponent
{
    /// How far it moved, in the units of the interface.
    public Vector3 direction;

    public bool isHolding;
}
