using Velmora.DirtyDataEditor;

namespace Velmora.AdAchievements;

/// <summary>A milestone of what a player is worth to advertisers. It is reported once, when all of its conditions hold.</summary>
[DDEObject]
public sealed class AdAchievementDef
{
    /// <summary>Its name.</summary>
    [DDE("key")] public string key = null!;

    /// <summary>How many advertisements the player must have seen.</summary>
    [DDE("impressions", 0)] public int impressions;

    /// <summary>What the advertisements must have earned, in US dollars.</summary>
    [DDE("revenue", 0)] public float revenue;

    /// <summary>What a thousand advertisements must earn, in US dollars; 0 if that does not matter.</summary>
    [DDE("ecpm", 0)] public float ecpm;

    /// <summary>How many minutes the player must have played.</summary>
    [DDE("play_time", 0)] public float playTime;

    /// <summary>How many seconds after the first start it can be reached. With 0 it never is.</summary>
    [DDE("time_from_start")] public float timeFromStart;

    /// <summary>What the report says that the player has passed.</summary>
    [DDE("parameter_value")] public string parameterValue = null!;

    /// <summary>What the attribution SDK calls it; empty if that SDK needn't know.</summary>
    [DDE("attribution_event_code", "")] public string attributionEventCode = null!;

    /// <summary>What the report is about.</summary>
    [DDE("achievement_type")] public AdAchievementType achievementType;
}

/// <summary>What the report of a milestone can be about.</summary>
public enum AdAchievementType
{
#pragma warning disable CS1591 // the names say it
    Revenue,
    Ecpm,
    Impressions,
    Playtime,
    RevenueFirstDay,
    ImpressionsFirstDay,
    PlaytimeFirstDay,
#pragma warning restore CS1591
}
