using Game.Domain.Campaigns;
using Velmora.Scripts;

namespace Game.UI.Flows.Scenes;

/// <summary>The street by night that lies beside all menus in a wide window.</summary>
static class ChapterStreet
{
    public static void Show(CampaignModel chapter) => MarginPicture.Place = $"street/{chapter.Key}";
}
