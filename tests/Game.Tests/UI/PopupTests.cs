using Engine.Assets;
using Engine.Hosting;
using Engine.Reactive;
using Engine.Widgets;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Game.UI;
using Game.UI.Widgets.Alerts;
using Game.UI.Widgets.Popups;
using Velmora.Collections;
using Velmora.ExpressionParser;
using Velmora.GameProperties;
using Velmora.Localization;
using Velmora.UserData;

namespace Game.Tests.UI;

public sealed class PopupTests : IDisposable
{
    readonly PlayedInterface played = new();
    readonly GlobalKey<NavigatorState> key = new();

    public PopupTests() => played.Show(new Navigator(key, "hub", new Dictionary<string, Func<Route>>
    {
        ["hub"] = static () => new Route(new RouteSettings("hub", ModalType.Fullscreen), static (_, _, _) => new Empty()),
    }));

    NavigatorState Navigator => key.CurrentState!;

    public void Dispose()
    {
        played.Dispose();
        LocalizationService.Clear();
    }

    [Theory]
    [InlineData("ALERT_BUTTON_YES", true)]
    [InlineData("ALERT_BUTTON_NO", false)]
    [InlineData("close", false)]
    [InlineData("back", false)]
    public async Task A_question_is_answered_by_whatever_closes_it(string way, bool expected)
    {
        var answer = Navigator.Alert(AlertDialogWidget.YesNo("QUIT_GAME"));
        played.Wait(0.5);
        Assert.False(answer.IsCompleted);

        if (way == "back")
            Navigator.HandleBack();
        else
            played.Tap(way);
        Assert.False(answer.IsCompleted, "the dialog is still on its way out");
        played.Wait(0.5);

        Assert.True(answer.IsCompleted);
        Assert.Equal(expected, await answer);
        Assert.Equal(1, Navigator.RouteCount);
    }

    [Fact]
    public async Task A_question_that_must_be_answered_ignores_the_back_key()
    {
        var answer = Navigator.Alert(AlertDialogWidget.Ok("QUIT_GAME").NonCloseable());
        played.Wait(0.5);

        Assert.True(Navigator.HandleBack(), "the key should not reach the game's own question");
        played.Wait(0.5);
        Assert.Null(played.Canvas.FindTouchable("close"));
        Assert.False(answer.IsCompleted);

        played.Tap("ALERT_BUTTON_OK");
        played.Wait(0.5);
        Assert.True(answer.IsCompleted && await answer);
    }

    [Fact]
    public void Two_taps_in_one_frame_answer_one_question()
    {
        var lower = Navigator.Alert(AlertDialogWidget.YesNo("QUIT_GAME"));
        var upper = Navigator.Alert(AlertDialogWidget.YesNo("QUIT_GAME"));
        played.Wait(0.5);

        played.Tap("ALERT_BUTTON_YES");
        played.Tap("ALERT_BUTTON_YES");
        played.Wait(0.5);

        Assert.Equal((true, false), (upper.IsCompleted, lower.IsCompleted));
    }

    [Fact]
    public void A_popup_grows_with_its_content()
    {
        float HeightAround(Widget content)
        {
            played.Show(new PopupWidget("POPUP_KEY_MENU") { Content = content });
            return played["frame"].Frame.Height;
        }

        var edges = HeightAround(new Spacer(100, 300)) - 300;
        Assert.InRange(edges, 80, 200);
        Assert.Equal(edges + 640, HeightAround(new Spacer(100, 640)));
        Assert.Equal(edges + PopupWidget.DEFAULT_HEIGHT, HeightAround(new ScrollList()));
    }

    [Theory]
    [InlineData("close")]
    [InlineData("back")]
    public void The_settings_work_while_the_game_is_paused(string way)
    {
        using var languages = new Languages();
        played.Services[typeof(GamePropertiesModel)] = MakeProperties();
        played.Clock.IsPaused = true;
        Navigator.PushSettingsMenu();
        played.Wait(0.5);

        List<string> chosen = [];
        foreach (var button in "next next previous previous previous next".Split(' '))
        {
            played.Tap(button);
            chosen.Add(LocalizationService.SelectedLang);
            played.Wait(0.2);
        }
        Assert.Equal(["DE", "ES", "DE", "EN", "RU", "EN"], chosen);

        if (way == "back")
            Navigator.HandleBack();
        else
            played.Tap(way);
        played.Wait(0.5);
        Assert.Null(played.Canvas.Find("frame"));
    }

    static GamePropertiesModel MakeProperties()
    {
        var formulas = new AppSharedFormulaContext();
        var saved = UdRoot.Create(static place => new UdGamePropertiesData(place));
        return new GamePropertiesModel(Lifetime.Eternal, saved.Value, formulas, new AppSharedNumberFormulaContext(formulas));
    }

    /// <summary>All languages, without any texts.</summary>
    sealed class Languages : IDisposable
    {
        readonly string folder = Directory.CreateTempSubdirectory().FullName;
        readonly DataFolder data;

        public Languages()
        {
            data = DataFolder.Open(folder);
            LocalizationService.Configure(new AddressableCache<LocalizationPage>(new AssetStore(folder)), new Preferences(data), offerKeyLanguage: false);
            LocalizationService.SelectedLang = "EN";
        }

        public void Dispose()
        {
            data.Dispose();
            Directory.Delete(folder, recursive: true);
        }
    }
}
