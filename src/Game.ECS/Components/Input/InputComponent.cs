namespace Game.ECS.Components.Input;

/// <summary>What the player's hand does in this frame.</summary>
public struct InputComponent
{
    /// <summary>How far it moved, in the units of the interface.</summary>
    public Vector3 direction;

    public bool isHolding;
}
