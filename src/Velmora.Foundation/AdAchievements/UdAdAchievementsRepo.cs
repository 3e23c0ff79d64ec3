using Velmora.UserData;

namespace Velmora.AdAchievements;

/// <summary>Which milestones of advertising were reported.</summary>
public sealed class UdAdAchievementsRepo(UdArgs args) : UdRepo<AdAchievementData>(args, static place => new AdAchievementData(place));

/// <summary>What is saved of a milestone.</summary>
public sealed class AdAchievementData : UdObject
{
    /// <summary>A milestone that is still ahead.</summary>
    public AdAchievementData(UdArgs args) : base(args) => WasSent = Child("was_sent");

    /// <summary>Whether it was reported.</summary>
    public UdValue<bool> WasSent { get; }
}
