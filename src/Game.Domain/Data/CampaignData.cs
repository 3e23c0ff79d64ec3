/*
 * Saved progress of one campaign.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class CampaignData : UdObject
{
    public CampaignData(UdArgs args) : base(args)
    {
        WasIntroduced = Child("was_introduced");
        Completed = Child("completed");
    }

    public UdValue<bool> WasIntroduced { get; }
    /// <summary>
    /// A number, not a flag like WasIntroduced, so do not test it as one.
    /// </summary>
    public UdValue<int> Completed { get; }
}
