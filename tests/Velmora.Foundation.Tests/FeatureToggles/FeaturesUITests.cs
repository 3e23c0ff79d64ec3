/*
 * Checks the screen on which a tester overrides feature variants, by tapping its button in a test
 * interface and reading the texts shown. Only Snow has variants, so Music must not appear.
 */
using Velmora.FeatureToggles;
using Velmora.Foundation.Tests.Screens;

namespace Velmora.Foundation.Tests.FeatureToggles;

public sealed class FeaturesUITests : IDisposable
{
    readonly TestInterface ui = new(("Configs/main/features.txt", """
        ---
        key: "Snow"
        variant: {A: {text: "flakes"}, B: {text: "storm"}}
        ---
        key: "Music"
        """));

    public void Dispose() => ui.Dispose();

    [Fact]
    public void Each_tap_chooses_the_next_variant_and_the_last_one_none()
    {
        var closed = new FeaturesUI(ui.App.Get<Features>(), ui.App.Host.Preferences).ShowFeaturesOverrideUI();
        ui.Wait(0.5);
        var seen = new List<string>();
        for (var tap = 0; tap < 4; tap++)
        {
            // The texts are noted before each tap, so the first entry is the untouched state and
            // the fourth shows the return to Default.
            seen.Add(string.Join(' ', ui.Texts));
            ui.Tap("[AB] Snow");
        }
        Assert.Equal(["Features [AB] Snow Default", "Features [AB] Snow A", "Features [AB] Snow B", "Features [AB] Snow Default"], seen);

        App.Current.GetNavigator(AppNavigatorType.System).HandleBack();
        // The task ends only when the screen has closed, which takes time after going back.
        ui.Wait(0.5);
        Assert.True(closed.IsCompletedSuccessfully);
    }
}
