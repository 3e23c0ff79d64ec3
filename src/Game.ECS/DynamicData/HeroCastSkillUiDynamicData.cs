namespace Game.ECS.DynamicData;

/// <summary>The banner that tells of a hero's skill. It holds keys, because it may outlast the ability.</summary>
public sealed class HeroCastSkillUiDynamicData : IOneShotDynamicData
{
    public string HeroKey { get; set; } = "";

    public string SkillKey { get; set; } = "";

    /// <summary>Banners that are seen at the same time stand in different rows; 0 is the highest.</summary>
    public int Row { get; set; }

    public bool IsPlayed { get; set; }
}
