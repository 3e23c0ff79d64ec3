namespace Game.UI.Widgets.Campaigns;

/// Introduces a chapter, once.
public sealed class CampaignIntroWidget(string campaignKey) : StatefulWidget
{
    public string CampaignKey => campaignKey;

    public Action? OnClose { get; init; }
}
