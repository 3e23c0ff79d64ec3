using System.Diagnostics.CodeAnalysis;
using Engine.Hosting;
using Engine.Reactive;
using Velmora.Analytics;
using Velmora.Collections;
using Velmora.ExpressionParser;
using Velmora.UserStats;

namespace Velmora.FeatureToggles;

/// <summary>What the features of the game are for this player. Formulas know the feature "Snow" as "F_Snow".</summary>
public sealed class Features : Model
{
    const string VariablePrefix = "F_";

    // Installs that are older than the saved game have this preference.
    const string OldUserPreference = "firstOpenTimeString";

    [Inject] readonly IAnalytics analytics = null!;
    [Inject] readonly LookupCollection<FeatureDef> featureDefs = null!;
    [Inject] readonly IFeatureVariantProvider variantProvider = null!;
    [Inject] readonly IUserDataService userDataService = null!;
    [Inject] readonly UdFeaturesRepo repo = null!;
    [Inject] readonly UdUserStatsRepo statsRepo = null!;
    readonly Preferences preferences;
    readonly FormulaContext<int> formulaContext;

    /// <summary>The features, whose formulas may use every shared whole number.</summary>
    public Features(Lifetime lifetime, AppSharedFormulaContext sharedFormulas, Preferences preferences) : base(lifetime)
    {
        this.preferences = preferences;
        formulaContext = new FormulaContext<int>(lifetime, sharedFormulas);
        sharedFormulas.RegisterGlobalVariableResolver(FindVariable);
    }

    /// <summary>The number of a feature. One that no table knows is logged and counts as 0.</summary>
    public int GetValue(FeatureToggleName name) => Find(name, static value => value.formula)?.Calc(formulaContext) ?? 0;

    /// <summary>The text of a feature. One that no table knows is logged and has none.</summary>
    public string GetText(FeatureToggleName name) => Find(name, static value => value.text) ?? "";

    /// <summary>Whether the number of a feature is not 0.</summary>
    public bool IsEnabled(FeatureToggleName name) => GetValue(name) != 0;

    /// <summary>Whether the number of a feature is 0.</summary>
    public bool IsDisabled(FeatureToggleName name) => !IsEnabled(name);

    /// <summary>Whether a table knows the feature.</summary>
    public bool IsFeatureExist(FeatureToggleName name) => featureDefs.TryGet(name.Name, out _);

    /// <summary>All features in the order of the table.</summary>
    public IEnumerable<string> EnumerateFeatures() => featureDefs.Items.Select(def => def.key);

    /// <summary>The variants that the table has for a feature.</summary>
    public IReadOnlyCollection<string> EnumerateVariantsForFeature(string feature) => featureDefs.TryGet(feature, out var def) ? def.variants.Keys : [];

    /// <summary>The variant that the player was given, if any.</summary>
    public bool TryGetFeatureVariant(string feature, [NotNullWhen(true)] out string? variant)
    {
        variant = repo.Lookup.TryGetValue(feature, out var data) ? data.Variant.Value : null;
        return variant != null;
    }

    /// <summary>Gives the player another variant, or none.</summary>
    public void OverrideFeatureVariant(string feature, string? variant)
    {
        using var transaction = userDataService.Root.BeginTransactionScope("Features.OverrideFeatureVariant");
        if (string.IsNullOrEmpty(variant))
            repo.Lookup.Remove(feature);
        else
            repo.Lookup.GetOrCreate(feature, out _).Variant.Value = variant;
    }

    /// <summary>Draws the variants that the player is to have from now on. Runs once a start.</summary>
    public void Configure()
    {
        using var transaction = userDataService.Root.BeginTransactionScope("Features.Configure");
        if (preferences.Has(OldUserPreference) || statsRepo.PlaytimeMinutes.Value > 0)
            repo.IsOldUser.Value = true;
        foreach (var def in featureDefs.Items)
            if (variantProvider.TryGetVariantsString(def.key, out var variantsString) && MayDraw(def, variantsString))
                Draw(def, variantsString);
        repo.IsOldUser.Value = true;
    }

    bool MayDraw(FeatureDef def, string variantsString)
    {
        if (variantsString.StartsWith('*'))
            return true;
        return !repo.Lookup.ContainsKey(def.key) && (!repo.IsOldUser.Value || variantsString.StartsWith('+'));
    }

    void Draw(FeatureDef def, string variantsString)
    {
        var candidates = def.variants.Keys.Where(variantsString.Contains).ToArray();
        if (candidates.Length == 0)
            return;
        var variant = candidates[RandomUtils.Source.Next(candidates.Length)];
        var data = repo.Lookup.GetOrCreate(def.key, out var isNew);
        if (data.Variant.Value == variant)
            return;
        data.Variant.Value = variant;
        if (!isNew)
            data.TimesChanged.Value++;
        analytics.Send("ab_variant", new AnalyticsArg(def.key, $"{variantsString}_{variant}_{data.TimesChanged.Value}"));
    }

    // The player's variant comes first, then the platform. Where one doesn't have the wanted part, the next one is asked.
    T? Find<T>(FeatureToggleName name, Func<FeatureValueDef, T?> part) where T : class
    {
        if (!featureDefs.TryGet(name.Name, out var def))
        {
            Log.Error($"Feature '{name.Name}' not exists");
            return null;
        }
        return (TryGetFeatureVariant(def.key, out var variant) && def.variants.TryGetValue(variant, out var ofVariant) ? part(ofVariant) : null)
            ?? (def.platforms.TryGetValue(App.Current.Platform, out var ofPlatform) ? part(ofPlatform) : null)
            ?? (def.defaults != null ? part(def.defaults) : null);
    }

    Func<int>? FindVariable(string name)
    {
        if (!name.StartsWith(VariablePrefix))
            return null;
        FeatureToggleName feature = name[VariablePrefix.Length..];
        return IsFeatureExist(feature) ? () => GetValue(feature) : null;
    }
}
