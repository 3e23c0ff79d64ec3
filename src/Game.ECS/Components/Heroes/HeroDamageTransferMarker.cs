namespace Game.ECS.Components.Heroes;

/// A buff passes a share of this hero's damage on to whoever gave it.
public struct HeroDamageTransferMarker
{
    public Entity commonReceiverId;

    /// The buff.
    public Entity sourceEntityId;
}
