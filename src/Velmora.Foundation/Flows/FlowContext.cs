using Engine.Ecs;
using Engine.Tasks;
using Engine.Widgets.Routes;

namespace Velmora;

/// <summary>What a flow runner may do.</summary>
public sealed class FlowContext
{
    /// <summary>Whether the update flow is due at the next pass of the update loop.</summary>
    public bool AppUpdateFlowRequested { get; set; }

    /// <summary>The navigator that shows the game's screens.</summary>
    public NavigatorState RootNavigator => GetNavigator(AppNavigatorType.Root);

    /// <summary>One of the two navigators.</summary>
    public NavigatorState GetNavigator(AppNavigatorType type) => App.Current.GetNavigator(type);

    /// <summary>Runs a command in a transaction of its own.</summary>
    public void Execute<TCommand>(TCommand command) where TCommand : struct, ICommand => App.Current.ExecuteWithTransaction(command);

    /// <summary>Runs a command in a transaction of its own and returns its answer. The last argument only names the type of the answer.</summary>
    public TResult Execute<TCommand, TResult>(TCommand command, TResult _) where TCommand : struct, ICommand<TResult> =>
        App.Current.ExecuteWithTransaction<TCommand, TResult>(command);

    /// <summary>Starts a flow inside this one.</summary>
    public Task InitiateFlow<TFlow>(TFlow flow) where TFlow : struct, IFlow => App.Current.InitiateFlow(flow, checkSingle: false);

    /// <summary>Starts a flow inside this one; the task ends with its answer. The last argument only names the type of the answer.</summary>
    public Task<TResult> InitiateFlow<TFlow, TResult>(TFlow flow, TResult _) where TFlow : struct, IFlow<TResult> =>
        App.Current.InitiateFlow<TFlow, TResult>(flow, checkSingle: false);

    /// <summary>Tells systems and subscribers; they hear it at the next world update.</summary>
    public void PublishEvent<T>(T data) where T : struct => World.Default.Events<T>().NextFrame(data);

    /// <summary>Lets other flows start while this runner waits, until the scope is disposed. Always hold it with "using": a scope left open counts for all later runs too.</summary>
    public FlowInterruptionScope AllowFlowInterruption(IFlowRunnerBase runner)
    {
        ArgumentNullException.ThrowIfNull(runner);
        var scope = new FlowInterruptionScope(runner, App.Current.FlowInterruptionScopes);
        scope.Enter();
        return scope;
    }

    /// <summary>Waits a frame in which other flows may start.</summary>
    public async Task NextFrameInterruptible(IFlowRunnerBase runner)
    {
        using (AllowFlowInterruption(runner))
            await Wait.NextFrame();
    }

    /// <summary>Runs the update flow at the next pass of the update loop.</summary>
    public void RequestAppUpdateFlow() => AppUpdateFlowRequested = true;
}
