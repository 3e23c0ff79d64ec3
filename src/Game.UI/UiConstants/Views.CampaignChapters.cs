/*
 * Addresses the chapter intro and the campaign ending; both lie in ui/Campaigns, although the
 * class is called CampaignChapters.
 */
namespace Game.UI;

public static partial class UiConstants
{
    public static partial class Views
    {
        public static class CampaignChapters
        {
            public static readonly WidgetViewReference CampaignChapterIntro = Make("ui/Campaigns/Campaign Chapter Intro");
            public static readonly WidgetViewReference CampaignEnding = Make("ui/Campaigns/Campaign Ending");
        }
    }
}
