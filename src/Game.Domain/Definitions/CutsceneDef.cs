/*
 * Ties a cutscene's key to the address of its prefab.
 */
using Velmora.DirtyDataEditor;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class CutsceneDef
{
    [DDE("key")] public string key;
    [DDE("prefab"), AssetOf("prefabs")] public string prefab;
}
