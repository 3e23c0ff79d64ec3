namespace Game.Domain;

public static partial class CoreConstants
{
    [KeyOf(typeof(CampaignDef))]
    public static class Campaigns
    {
        public const string CampaignDesert = "Desert";
    }
}
