using Engine.Hosting;
using Engine.Tasks;
using Engine.ViewBinding;
using Velmora.Dialogs;
using Velmora.Localization;

namespace Velmora.Boot;

// After the start: whatever changed in the saved game or on the screens runs the update flow once.
public sealed partial class BootLoader
{
    /// <summary>How many updates have run to their end.</summary>
    public int UpdateCount { get; private set; }

    async Task AppUpdateFlowLoop()
    {
        var root = App.Current.UserDataService.Root;
        var lastTransactionVersion = -1;
        for (; !Lifetime.IsDisposed; await Wait.NextFrame())
        {
            if (root.IsTransactionActive)
            {
                await StopForGood();
                return;
            }
            try
            {
                if (App.Current.TryConsumeDeeplink(out var link) && App.Current.IsFlowHandlerExist<AppDeeplinkFlow>())
                    await Follow(link);
                if (root.TransactionVersion != lastTransactionVersion)
                {
                    lastTransactionVersion = root.TransactionVersion;
                    App.Current.FlowContext.RequestAppUpdateFlow();
                }
                // A request waits until flows may start: a lost one could leave a battle without its end.
                if (!App.Current.FlowContext.AppUpdateFlowRequested || !App.Current.IsFlowExecutionAllowed())
                    continue;
                App.Current.FlowContext.AppUpdateFlowRequested = false;
                await App.Current.InitiateFlow(new AppUpdateFlow(IsFirstRun: UpdateCount == 0), checkSingle: true);
                UpdateCount++;
            }
            catch (Exception exception)
            {
                Log.Exception(exception, "An update of the game failed; the next change tries again");
            }
        }
    }

    static async Task Follow(string link)
    {
        while (!App.Current.IsFlowExecutionAllowed())
            await Wait.NextFrame();
        await App.Current.InitiateFlow(new AppDeeplinkFlow(link), checkSingle: true);
    }

    // A command that failed left half of its changes behind. Going on could save them.
    async Task StopForGood()
    {
        Log.Error("AppUpdateFlowLoop stopped because UD transaction is opened");
        host.Clock.IsPaused = true;
        host.Scenes.Load(host.Assets, "scenes/Empty");
        await Wait.NextFrame();
        lifetimeController.Dispose();
        await Wait.NextFrame();
        await ShowUnhandledErrorDialog();
    }

    async Task ShowUnhandledErrorDialog()
    {
        var message = LocalizeOr("CORE_UNHANDLED_ERROR", "An error has occurred. The developers have already been notified of the issue and are working on a fix. Restart the game to continue playing");
        await NativeDialog.Confirm(host.Title, message, LocalizeOr("CORE_UNHANDLED_ERROR_QUIT", "Quit"));
        host.Lifecycle.RequestQuit();
    }

    // The texts may not be there yet.
    static string LocalizeOr(string key, string fallback) => ViewText.Localize == null ? fallback : LocalizationService.Localize(key);
}
