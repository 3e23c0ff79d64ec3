using Engine.Assets;
using Velmora.Modules.Definitions;

namespace Game.Domain.Definitions;

public sealed class GameDefModule(AssetStore assets) : GameDefBaseModule<GameDef>(assets)
{
    protected override GameDef CreateDef(IEnumerableCache<TextAsset> cache) => new(cache);
}
