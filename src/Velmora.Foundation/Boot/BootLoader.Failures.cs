using Engine.Assets;
using Engine.Hosting;
using Engine.Tasks;
using Engine.ViewBinding;
using Velmora.Dialogs;
using Velmora.Localization;
using Velmora.UserData;

namespace Velmora.Boot;

// What the player is told when something is lost, or when the game can't go on.
public sealed partial class BootLoader
{
    /// <summary>Why the game could not start or go on, in one sentence; nothing while all is well.</summary>
    public string? Failure { get; private set; }

    async Task TellOfLostProgress()
    {
        var loss = App.Current.UserDataService.Loss;
        if (loss == SaveLoss.None)
            return;
        var sentence = LocalizationService.Localize($"CORE_SAVE_LOST_{loss}");
        Log.Error(sentence);
        if (host.IsAttended)
            await NativeDialog.Confirm(host.Title, sentence, LocalizationService.Localize("CORE_SAVE_LOST_OK"));
    }

    // What is wrong with the machine or the installation is said as it is: the player may be able to mend it.
    Task FailLaunch(Exception exception)
    {
        const string Line = "APP LAUNCH FAILED";
        var cause = exception.GetBaseException();
        var sentence = cause is StartFailedException ? cause.Message : $"The game could not start: {cause.Message}";
        var isPlain = cause is StartFailedException or ContentException;
        if (isPlain)
            Log.Error(Line);
        else
            Log.Exception(exception, Line);
        return StopForGood(sentence, isShown: isPlain);
    }

    async Task StopForGood(string failure, bool isShown = false)
    {
        if (Failure != null)
            return; // one failure often brings about the next
        Failure = failure;
        try
        {
            host.Clock.IsPaused = true;
            host.Scenes.Load(host.Assets, EmptyScene);
            await Wait.NextFrame();
            lifetimeController.Dispose();
            await Wait.NextFrame();
            if (host.IsAttended)
                await ShowUnhandledErrorDialog(isShown ? failure : null);
        }
        catch (Exception exception)
        {
            Log.Error($"The error can't be shown: {exception.Message}");
        }
        host.Lifecycle.RequestQuit();
    }

    Task ShowUnhandledErrorDialog(string? message) => NativeDialog.Confirm(
        host.Title,
        message ?? string.Format(LocalizeOr("CORE_UNHANDLED_ERROR", "An error has occurred. What happened is written in {0}. Restart the game to continue playing"), LogFile.PathIn(host.Data)),
        LocalizeOr("CORE_UNHANDLED_ERROR_QUIT", "Quit"));

    // The texts may not be there yet.
    static string LocalizeOr(string key, string fallback) => ViewText.Localize == null ? fallback : LocalizationService.Localize(key);
}
