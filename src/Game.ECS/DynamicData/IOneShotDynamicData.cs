namespace Game.ECS.DynamicData;

/// <summary>Something that the interface plays once. Its values stay as they are until then.</summary>
public interface IOneShotDynamicData : IUiDynamicData
{
    /// <summary>The interface sets this at the end, and the system takes the object back.</summary>
    bool IsPlayed { get; set; }
}
