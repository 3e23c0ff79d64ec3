/*
 * Drives the selector of prepared save data through a test interface holding one preset, and
 * checks both the displayed texts and the files in the save folder. Each test gets its own
 * interface and a selector built on that interface's host services, so the choices made on screen
 * can be read back from the same application's folder.
 */
using Velmora.Foundation.Tests.Screens;
using Velmora.UserData;

namespace Velmora.Foundation.Tests.UserData;

public sealed class UserDataUITests : IDisposable
{
    readonly TestInterface ui = new(("UserDataPresets/Rich.bytes", "a prepared game"));
    readonly UserDataUI selector;

    public UserDataUITests() => selector = new UserDataUI(ui.App.Host.Preferences, ui.App.Host.Assets, ui.App.Host.Data);

    string[] Files => [.. Directory.GetFiles(ui.App.SaveFolder).Select(path => Path.GetFileName(path))];

    public void Dispose() => ui.Dispose();

    [Fact]
    public void Developers_choose_the_game_with_which_the_next_start_begins()
    {
        App.Current.UserDataService.SaveUserData();
        // The task is kept rather than awaited, because it stays incomplete while the selector is
        // open and the taps below must happen meanwhile.
        var closing = selector.ShowUserDataSelectorUI();
        ui.Wait(1);
        Assert.Equal(["User Data", "Clean install (no data)", "", "UserDataPresets/Rich", ""], ui.Texts);

        ui.Tap("UserDataPresets/Rich");
        // Each choice is followed by its marker text, so "+" after the preset and "" after the
        // clean install show that one choice is selected.
        Assert.Equal(["User Data", "Clean install (no data)", "", "UserDataPresets/Rich", "+"], ui.Texts);
        Assert.Equal(["ud_data.dat"], Files);
        Assert.Equal("a prepared game", File.ReadAllText(Path.Combine(ui.App.SaveFolder, "ud_data.dat")));

        ui.Tap("Clean install (no data)");
        Assert.Equal(["User Data", "Clean install (no data)", "+", "UserDataPresets/Rich", ""], ui.Texts);
        Assert.Empty(Files);

        Assert.True(App.Current.GetNavigator(AppNavigatorType.System).HandleBack());
        // Going back is handled at once, but the task completes only after the further 0.3 of
        // waiting.
        Assert.False(closing.IsCompleted);
        ui.Wait(0.3);
        Assert.True(closing.IsCompletedSuccessfully);
    }

    [Fact]
    public void A_fresh_install_asks_for_the_list()
    {
        Assert.True(selector.ShowUserDataSelectorOnce);
        selector.ShowUserDataSelectorOnce = false;
        Assert.False(selector.ShowUserDataSelectorOnce);
    }
}
