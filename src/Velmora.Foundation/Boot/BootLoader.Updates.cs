using Engine.Hosting;
using Engine.Tasks;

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
        for (; !Lifetime.IsDisposed && !root.IsTransactionActive; await Wait.NextFrame())
        {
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
                if (UpdateCount++ == 0)
                    App.Current.UserDataService.ConfirmStart();
            }
            catch (Exception exception) when (UpdateCount == 0)
            {
                // There is no screen yet on which the player could bring about a next change.
                await FailLaunch(exception);
                return;
            }
            catch (DeadEndException exception)
            {
                Log.Exception(exception, "The game can't go on");
                await StopForGood($"The game had to stop: {exception.GetBaseException().Message}");
                return;
            }
            catch (Exception exception)
            {
                Log.Exception(exception, "An update of the game failed; the next change tries again");
            }
        }
    }

    // A command that failed left half of its changes behind. Going on could save them. The update loop may wait for the player just then.
    async Task StopAfterHalfACommand()
    {
        var root = App.Current.UserDataService.Root;
        while (!root.IsTransactionActive)
        {
            await Wait.NextFrame();
            if (Lifetime.IsDisposed)
                return;
        }
        Log.Error("AppUpdateFlowLoop stopped because UD transaction is opened");
        await StopForGood("The game had to stop, because a change of the saved game failed halfway.");
    }

    static async Task Follow(string link)
    {
        while (!App.Current.IsFlowExecutionAllowed())
            await Wait.NextFrame();
        await App.Current.InitiateFlow(new AppDeeplinkFlow(link), checkSingle: true);
    }
}
