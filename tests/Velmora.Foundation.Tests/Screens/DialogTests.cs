using Engine.Assets;
using Velmora.Dialogs;

namespace Velmora.Foundation.Tests.Screens;

public sealed class DialogTests : IDisposable
{
    readonly TestInterface ui = new();
    readonly List<bool> answers = [];

    public DialogTests() => DialogManager.Initialize(ui.Canvas, ui.App.Host.Assets);

    public void Dispose() => ui.Dispose();

    [Fact]
    public void Dialogs_are_answered_one_after_the_other_even_if_the_game_stands_still_and_its_screens_are_gone()
    {
        ui.App.Host.Clock.IsPaused = true;
        ui.Canvas.Column.Destroy();
        Ask(NativeDialog.OkCancel("Purchase", "Do you want it?", "Buy", "Cancel"));
        Ask(NativeDialog.Confirm("Hold the Street", "It is broken", "Quit"));
        ui.App.Host.Frame();
        Assert.Equal(["Purchase", "Do you want it?", "Cancel", "Buy"], ui.Texts);

        ui.Tap("Buy");
        Assert.Equal([true], answers);
        Assert.Equal(["Hold the Street", "It is broken", "Quit"], ui.Texts);

        ui.Tap("Quit");
        Assert.Equal([true, true], answers);
        Assert.Empty(ui.Texts);
    }

    [Fact]
    public void A_dialog_needs_no_title()
    {
        DialogManager.ShowSelect("Do you want it?", answers.Add);
        DialogManager.ShowSubmit("It is broken", answers.Add);
        ui.App.Host.Frame();
        Assert.Equal(["Do you want it?", "NO", "YES"], ui.Texts);

        ui.Tap("NO");
        Assert.Equal(["It is broken", "CLOSE"], ui.Texts);
        Assert.Equal([false], answers);
    }

    [Fact]
    public void The_back_key_says_no()
    {
        Assert.False(DialogManager.HandleBack());
        Ask(NativeDialog.OkCancel("Purchase", "Do you want it?", "Buy", "Cancel"));
        Assert.True(DialogManager.HandleBack());
        ui.App.Host.Frame();
        Assert.Equal([false], answers);
    }

    [Fact]
    public void A_question_that_nobody_can_see_is_answered_with_no()
    {
        DialogManager.Initialize(ui.Canvas, new AssetStore(ui.App.SaveFolder)); // no theme there
        Ask(NativeDialog.OkCancel("Purchase", "Do you want it?", "Buy", "Cancel"));
        ui.App.Host.Frame();
        Assert.Equal([false], answers);
    }

    async void Ask(Task<bool> dialog) => answers.Add(await dialog);
}
