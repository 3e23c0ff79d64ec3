using System.Diagnostics.CodeAnalysis;
using Velmora.Install;

namespace Velmora.FeatureToggles;

/// <summary>Tries out the variants that stand in a fixed list.</summary>
public sealed class FeatureToggleDummyVariantsProviderModule : ScriptableModule, IFeatureVariantProvider
{
    /// <summary>The variants by feature.</summary>
    public IReadOnlyDictionary<string, string> Variants { get; init; } = new Dictionary<string, string>();

    /// <inheritdoc/>
    public override void Setup(ModuleSetup module) => module.Provides<IFeatureVariantProvider>();

    /// <inheritdoc/>
    public override Task Install(Resolver resolver)
    {
        resolver.Register<IFeatureVariantProvider>().To(this);
        return Task.CompletedTask;
    }

    /// <inheritdoc/>
    public bool TryGetVariantsString(string feature, [NotNullWhen(true)] out string? variantsString) => Variants.TryGetValue(feature, out variantsString);
}
