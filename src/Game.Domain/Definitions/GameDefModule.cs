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
        // Even a fault that costs no row, such as an unknown column, has this effect, and nobody would look for the reason there.
        foreach (var (path, column) in DirtyDataParser.Errors.Select(static error => (error.Path, error.Key)).Distinct())
            Log.Warning($"content/{path}.txt: until {(column == "" ? "every row" : $"'{column}'")} is mended, no chapter ends and nothing is removed from the saved game");
        return tables;
    }
}
