using System.Reflection;
using Engine.Assets;
using Velmora.Collections;
using Velmora.DirtyDataEditor;
using Velmora.Install;

namespace Velmora.Modules.Definitions;

/// <summary>Reads the definition tables and provides their root, and each table that is a public field of it.</summary>
public abstract class GameDefBaseModule<TDef>(AssetStore assets) : ScriptableModule, IScriptableModuleWithPriority where TDef : class
{
    static readonly FieldInfo[] AutoProvidedFields = typeof(TDef).GetFields(BindingFlags.Public | BindingFlags.Instance);

    readonly AddressableCache<TextAsset> cache = new(assets);
    Task preload = null!;

    /// <inheritdoc/>
    public int Priority => ScriptableModulePriority.Late;

    /// <summary>The top folder of the tables.</summary>
    public string ConfigsAddressableGroup { get; init; } = "Configs";

    /// <inheritdoc/>
    public override void Setup(ModuleSetup module)
    {
        module.Provides<TDef>();
        module.ProvidesDynamic(static type => FindField(type) != null);
    }

    /// <inheritdoc/>
    public override void PreInstall() => preload = cache.Preload(ConfigsAddressableGroup, loadOnDemand: false);

    /// <inheritdoc/>
    public override async Task Install(Resolver resolver)
    {
        await preload;
        DirtyDataParser.Errors.Clear();
        var gameDef = CreateDef(cache);
        App.Current.AreTablesWhole = DirtyDataParser.Errors.Count == 0;
        resolver.Register<TDef>().To(gameDef);
        resolver.RegisterDynamic(type => FindField(type)?.GetValue(gameDef));
    }

    /// <summary>Makes the root out of the texts of all tables.</summary>
    protected abstract TDef CreateDef(IEnumerableCache<TextAsset> cache);

    static FieldInfo? FindField(Type type) => Array.Find(AutoProvidedFields, field => field.FieldType == type);
}
