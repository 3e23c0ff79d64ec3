namespace Game.ECS.DynamicData;

/// Something that the interface shows over a point of the world.
public abstract class WorldUiDynamicData : IUiDynamicData
{
    /// Views are moved there in every frame, so nobody has to hear of a change.
    public Vector3 WorldPos { get; set; }
}
