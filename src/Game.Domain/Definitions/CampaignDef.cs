/*
 * Describes a campaign by its order, the address of its scene and its optional battle music.
 */
using Velmora.DirtyDataEditor;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class CampaignDef
{
    [DDE("key")] public string key;
    [DDE("order")] public int order;
    [DDE("scene"), AssetOf("scenes")] public string scene;
    [DDE("battle_music", null)] public string? battleMusic;
}
