namespace Game.Domain;

public static partial class CoreConstants
{
    /// <summary>Nothing in this game uses it. The key of the first chapter.</summary>
    [KeyOf(typeof(CampaignDef))]
    public static class Campaigns
    {
        public const string CampaignDesert = "Desert";
    }
}
