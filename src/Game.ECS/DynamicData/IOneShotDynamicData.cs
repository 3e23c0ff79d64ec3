namespace Game.ECS.DynamicData;

/// Something that the interface plays once. Its values stay as they are until then.
public interface IOneShotDynamicData : IUiDynamicData
{
    /// The interface sets this at the end, and the system takes the object back.
    bool IsPlayed { get; set; }
}
