namespace Game.ECS.Components.Units;

/// A buff makes the unit shoot at one hero, or at anyone but him.
public struct UnitTauntedMarker
{
    public Entity targetEntityId;

    /// The buff.
    public Entity sourceEntityId;

    public bool ignoreTarget;
}
