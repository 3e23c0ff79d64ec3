/*
 * Checks that booting stops with a readable message unless exactly one platform is defined. The
 * application gets just a theme, a preloader view and two empty scenes, and the constructor
 * registers the readers for such assets before a BootLoader runs. The failure is read from the
 * loader after its boot task has finished.
 */
using Engine.Canvas.Art;
using Engine.Canvas.Pictures;
using Engine.ViewBinding;
using Velmora.Boot;
using Velmora.Localization;

namespace Velmora.Foundation.Tests.Boot;

public sealed class BootFailureTests : IDisposable
{
    readonly TestApplication app = new(
        ("ui/Theme.xml", """<theme><typeface name="body"/><text name="body" typeface="body"/></theme>"""),
        ("ui/PRELOADER.xml", """<view class="PreloaderUI"><bar name="progressSlider"/></view>"""),
        ("scenes/Services.xml", "<Scene/>"),
        ("scenes/Empty.xml", "<Scene/>"));

    public BootFailureTests()
    {
        var assets = app.Host.Assets;
        assets.Register(file => new Theme(file, new PictureBook(assets, "")));
        assets.Register(file => new LocalizationPage(file));
        ViewAsset.RegisterWith(assets);
    }

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("", "no platform define found")]
    [InlineData("STEAM_DEV STEAM_PROD", "multiple platform defines found: STEAM_DEV, STEAM_PROD\nRemove all")]
    public void A_build_is_made_for_one_platform(string platforms, string failure)
    {
        // Dropping empty entries turns "" into no platform at all; otherwise it would be one
        // platform with an empty name.
        using var boot = new BootLoader(app.Host) { Platforms = platforms.Split(' ', StringSplitOptions.RemoveEmptyEntries) };

        app.Finish(boot.Boot());

        Assert.StartsWith($"The game could not start: Boot failed: {failure}", boot.Failure);
    }
}
