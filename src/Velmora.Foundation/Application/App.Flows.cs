using Engine.Hosting;

namespace Velmora;

public sealed partial class App
{
    readonly List<FlowRun> executingFlowRunners = [];
    int lastFlowRun;

    /// <summary>The runner of the flow that started last and still runs, or none.</summary>
    public static IFlowRunnerBase? ExecutingFlow => Current.executingFlowRunners is { Count: > 0 } runs ? runs[^1].Runner : null;

    /// <summary>What every flow runner receives.</summary>
    public FlowContext FlowContext { get; } = new();

    /// <summary>How often each runner now allows other flows to start while it waits.</summary>
    internal Dictionary<IFlowRunnerBase, int> FlowInterruptionScopes { get; } = [];

    internal void RegisterFlowRunner(Type flowType, IFlowRunnerBase handler) =>
        Register(typeof(FlowRunnerCache<>), [flowType], handler, "flow runner for flow");

    internal void RegisterFlowRunner(Type flowType, Type resultType, IFlowRunnerBase handler) =>
        Register(typeof(FlowRunnerCache<,>), [flowType, resultType], handler, "flow runner for flow");

    internal bool IsFlowHandlerExist<TFlow>() where TFlow : struct, IFlow => slots.Get<FlowRunnerCache<TFlow>>().IsFilled;

    /// <summary>The single-flow rule: nothing runs, or the flow that runs on top allows others.</summary>
    internal bool IsFlowExecutionAllowed() =>
        executingFlowRunners.Count == 0 || FlowInterruptionScopes.GetValueOrDefault(executingFlowRunners[^1].Runner) > 0;

    /// <summary>Starts a flow. Whatever goes wrong travels in the task; a start that the single-flow rule refuses ends at once.</summary>
    internal Task InitiateFlow<TFlow>(TFlow flow, bool checkSingle) where TFlow : struct, IFlow
    {
        var slot = slots.Get<FlowRunnerCache<TFlow>>();
        if (checkSingle && !IsFlowExecutionAllowed())
        {
            if (typeof(TFlow) != typeof(AppUpdateFlow))
                ReportRefusal(slot.Name);
            return Task.CompletedTask;
        }

        var run = 0;
        try
        {
            run = Push(slot.Handler);
            return RemoveAfter(run, slot.Handler.Execute(FlowContext, flow));
        }
        catch (Exception exception)
        {
            Remove(run);
            return Task.FromException(exception);
        }
    }

    internal async Task<TResult> InitiateFlow<TFlow, TResult>(TFlow flow, bool checkSingle) where TFlow : struct, IFlow<TResult>
    {
        var slot = slots.Get<FlowRunnerCache<TFlow, TResult>>();
        if (checkSingle && !IsFlowExecutionAllowed())
            throw new InvalidOperationException($"Flow '{slot.Name}' cannot be executed because another flow already running");

        var run = Push(slot.Handler);
        try
        {
            return await slot.Handler.Execute(FlowContext, flow);
        }
        finally
        {
            Remove(run);
        }
    }

    int Push(IFlowRunnerBase runner)
    {
        executingFlowRunners.Add(new FlowRun(++lastFlowRun, runner));
        return lastFlowRun;
    }

    // Not generic: the code for each type of flow couldn't be compiled ahead, and would cost a frame of the battle.
    async Task RemoveAfter(int run, Task running)
    {
        try
        {
            await running;
        }
        finally
        {
            Remove(run);
        }
    }

    // Flows may end in another order than they began, and one runner may stand here twice.
    void Remove(int run)
    {
        for (var i = executingFlowRunners.Count - 1; i >= 0; i--)
            if (executingFlowRunners[i].Number == run)
            {
                executingFlowRunners.RemoveAt(i);
                return;
            }
    }

    void ReportRefusal(string flow)
    {
        var chain = string.Concat(executingFlowRunners.Select(run => run.Runner.GetType().Name + "/"));
        Log.Info($"{flow} was refused, because {chain} runs");
        CoreAnalytics.ReportEvent("flow_initiate_failed", new Dictionary<string, object?> { ["flow"] = new Dictionary<string, object?> { [flow] = chain } });
    }

    readonly record struct FlowRun(int Number, IFlowRunnerBase Runner);

    sealed class FlowRunnerCache<TFlow>() : HandlerSlot<IFlowRunner<TFlow>>(typeof(TFlow).Name) where TFlow : struct, IFlow;

    sealed class FlowRunnerCache<TFlow, TResult>() : HandlerSlot<IFlowRunner<TFlow, TResult>>(typeof(TFlow).Name) where TFlow : struct, IFlow<TResult>;
}
