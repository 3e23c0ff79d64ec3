namespace Game.ECS.Components.Units;

/// <summary>A buff makes the unit shoot at one hero, or at anyone but that hero.</summary>
public struct UnitTauntedMarker
{
    public Entity targetEntityId;

    /// <summary>The buff.</summary>
    public Entity sourceEntityId;

    public bool ignoreTarget;
}
