using Velmora.UserData;

namespace Game.Domain.Campaigns;

public sealed class CampaignsModel(Lifetime lifetime, LookupCollection<CampaignDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<CampaignDef, CampaignData, CampaignModel>(lifetime, defs, gameData.CampaignChapters.Lookup)
{
    /// <summary>The chapter that the player plays.</summary>
    public CampaignModel? Current => Find(gameData.CurrentCampaign);

    /// <summary>Whether the tables lack the chapter that the player plays, so that another one stands in for it.</summary>
    public bool IsCurrentMissing => gameData.CurrentCampaign.Value is { } saved && !TryGet(saved, out _);

    /// <summary>The chapter whose map the hub shows. It follows the current one when the hub is entered.</summary>
    public CampaignModel? CurrentMapCampaign => Find(gameData.CurrentMapCampaign);

    public bool AllCompleted => Values.All(static campaign => campaign.AllMissionsCompletedWithoutVictory);

    public bool AtFinalCampaign => Values.All(campaign => campaign.Order <= Current!.Order);

    CampaignModel? Find(UdValue<string?> key) =>
        key.Value is { } saved && TryGet(saved, out var campaign) ? campaign : Values.FirstOrDefault();
}
