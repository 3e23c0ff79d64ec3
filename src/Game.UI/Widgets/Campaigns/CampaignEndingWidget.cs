/*
 * Shows a view that needs no data and passes its closing on to the owner's OnClose; without a
 * callback, Close does nothing.
 */
using Engine.Widgets.Routes;
using Game.UI.Views.Campaigns;

namespace Game.UI.Widgets.Campaigns;

/// <summary>The end of the story.</summary>
public sealed class CampaignEndingWidget : StatefulWidget
{
    public Action? OnClose { get; init; }
}

sealed class CampaignEndingState : ViewState<CampaignEndingWidget>, ICampaignEndingState, ICloseable
{
    public override WidgetViewReference View => UiConstants.Views.CampaignChapters.CampaignEnding;

    public void Close() => Widget.OnClose?.Invoke();
}
