using Game.Domain.Campaigns;
using Velmora.Scripts;

namespace Game.UI.Flows.Scenes;

/// The street by night that lies beside all menus in a wide window.
static class ChapterStreet
{
    public static void Show(CampaignModel chapter) => MarginPicture.Place = $"street/{chapter.Key}";
}
