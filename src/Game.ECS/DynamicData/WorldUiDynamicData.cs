namespace Game.ECS.DynamicData;

/// <summary>Something that the interface shows over a point of the world.</summary>
public abstract class WorldUiDynamicData : IUiDynamicData
{
    /// <summary>Views are moved there in every frame, so nobody has to hear of a change.</summary>
    public Vector3 WorldPos { get; set; }
}
