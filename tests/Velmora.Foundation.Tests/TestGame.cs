using Engine.Assets;
using Engine.Hosting;
using Engine.Reactive;
using Velmora.Collections;
using Velmora.DirtyDataEditor;
using Velmora.GameProperties;
using Velmora.Modules.Definitions;
using Velmora.Modules.UserData;
using Velmora.UserData;

namespace Velmora.Foundation.Tests;

/// The saved game of the test application: some coins and some heroes.
sealed class TestGame : UdObject
{
    public TestGame(UdArgs args) : base(args)
    {
        Coins = Child("coins");
        Heroes = new UdRepo<HeroData>(Child("heroes"), place => new HeroData(place));
        Properties = new UdGamePropertiesData(Child("properties"));
    }

    public UdValue<int> Coins { get; }

    public UdRepo<HeroData> Heroes { get; }

    public UdGamePropertiesData Properties { get; }
}

sealed class HeroData(UdArgs args) : UdObject(args);

[DDEObject]
sealed class HeroDef
{
    [DDE("key")] public string key = null!;
}

sealed class HeroModel(Lifetime lifetime, HeroDef def, HeroData data) : Model<HeroDef, HeroData>(lifetime, def, data);

sealed class HeroesModel(Lifetime lifetime, LookupCollection<HeroDef> defs, UdRepo<HeroData> data)
    : KeyedSingleInstanceModel<HeroDef, HeroData, HeroModel>(lifetime, defs, data.Lookup)
{
    public string Names => string.Join(' ', Values.Select(hero => hero.Def.key));
}

sealed class TestGameDef
{
    public LookupCollection<HeroDef> Heroes = null!;
}

sealed class TestGameDefModule(AssetStore assets) : GameDefBaseModule<TestGameDef>(assets)
{
    protected override TestGameDef CreateDef(IEnumerableCache<TextAsset> cache) =>
        new() { Heroes = cache.GetLookup<HeroDef>("Configs/*/heroes", hero => hero.key) };
}

sealed class TestUserDataModule(DataFolder data, Lifecycle lifecycle) : UserDataModuleBase<TestGame>(data, lifecycle)
{
    protected override TestGame CreateUserData(UdArgs args) => new(args);
}
