using Velmora.FeatureToggles;
using Velmora.UserData;

namespace Velmora.Boot;

// The lists that a tester can ask to see at the next start.
public sealed partial class BootLoader
{
    UserDataUI SaveSelector => new(host.Preferences, PreparedGames ?? host.Assets, host.Data);

    bool IsTesterPresent => DebugConsole.IsEnabled && host.IsAttended;

    // The choice changes only files, so it comes before they are loaded.
    async Task OfferPreparedGames()
    {
        var selector = SaveSelector;
        if (!IsTesterPresent || PreparedGames == null || !selector.ShowUserDataSelectorOnce)
            return;
        selector.ShowUserDataSelectorOnce = false;
        await WithoutPreloader(selector.ShowUserDataSelectorUI());
    }

    async Task OfferFeatureVariants()
    {
        var features = host.World.Get<Features>();
        var selector = new FeaturesUI(features, host.Preferences);
        if (!IsTesterPresent || !selector.ShowFeaturesSelectorOnce || !features.EnumerateFeatures().Any())
            return;
        selector.ShowFeaturesSelectorOnce = false;
        await WithoutPreloader(selector.ShowFeaturesOverrideUI());
    }

    async Task WithoutPreloader(Task choosing)
    {
        preloader.Element.IsShown = false;
        await choosing;
        preloader.Element.IsShown = true;
    }
}
