namespace Game.ECS.Components.Heroes;

/// <summary>A buff passes a share of this hero's damage on to whoever gave it.</summary>
public struct HeroDamageTransferMarker
{
    public Entity commonReceiverId;

    /// <summary>The buff.</summary>
    public Entity sourceEntityId;
}
