/*
 * Shows the introduction of the chapter whose key the widget carries. The state passes on the key,
 * looks up the chapter's order in CampaignsModel, and leaves what follows closing to the owner's
 * OnClose, which may be null.
 */
using Engine.Widgets.Routes;
using Game.Domain.Campaigns;
using Game.UI.Views.Campaigns;

namespace Game.UI.Widgets.Campaigns;

/// <summary>Introduces a chapter, once.</summary>
public sealed class CampaignIntroWidget(string campaignKey) : StatefulWidget
{
    public string CampaignKey => campaignKey;

    public Action? OnClose { get; init; }
}

sealed class CampaignIntroState : ViewState<CampaignIntroWidget>, ICampaignIntroState, ICloseable
{
    [Inject] readonly CampaignsModel campaigns;

    public override WidgetViewReference View => UiConstants.Views.CampaignChapters.CampaignChapterIntro;

    public string ChapterKey => Widget.CampaignKey;

    public int Order => campaigns.Get(ChapterKey).Order;

    public void Close() => Widget.OnClose?.Invoke();
}
