/*
 * Installs the features late among the modules: it registers the shared model, ties a developer's
 * variant selector to a cheat button, and finally draws the player's variants.
 */
using Engine.Hosting;
using Velmora.Cheats;
using Velmora.Install;

namespace Velmora.FeatureToggles;

/// <summary>Provides the features, with the variants that this player gets.</summary>
public sealed class FeaturesModule(Preferences preferences) : IScriptableModule, IScriptableModuleWithPriority
{
    /// <inheritdoc/>
    public string Name => "Features";

    /// <inheritdoc/>
    public int Priority => ScriptableModulePriority.Late;

    /// <inheritdoc/>
    public void Setup(ModuleSetup module) => module.Provides<Features>();

    /// <inheritdoc/>
    public async Task Install(Resolver resolver)
    {
        var features = await resolver.Register<Features>().ToAsync<Features, Preferences>(preferences);
        var selector = new FeaturesUI(features, preferences);
        var cheats = await resolver.Get<ICheatButtonsRegistry>();
        // Only stores a preference; nothing opens here.
        cheats.RegisterAction("Show Feature Selector After Restart", () => selector.ShowFeaturesSelectorOnce = true);
        // Ends by marking the player as old, so a second call could draw only for lists starting
        // with "+" or "*".
        features.Configure();
    }
}
