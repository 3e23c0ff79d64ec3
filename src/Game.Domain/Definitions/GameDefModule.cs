using Engine.Assets;
using Engine.Hosting;
using Velmora.DirtyDataEditor;
using Velmora.Modules.Definitions;

namespace Game.Domain.Definitions;

public sealed class GameDefModule(AssetStore assets) : GameDefBaseModule<GameDef>(assets)
{
    protected override GameDef CreateDef(IEnumerableCache<TextAsset> cache)
    {
        var tables = new GameDef(cache);
        // An unknown column costs no row, so nobody would look for the reason there.
        foreach (var (path, column) in DirtyDataParser.Errors.Select(static error => (error.Path, error.Key)).Where(static fault => fault.Key != "").Distinct())
            Log.Warning($"content/{path}.txt: until '{column}' is mended, no chapter ends and nothing is removed from the saved game");
        return tables;
    }
}
