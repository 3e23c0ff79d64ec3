namespace Velmora;

/// <summary>Nothing in this game uses it. A few lines of code that run as a flow, for what deserves no type of its own.</summary>
public readonly record struct AppActionFlow(Func<Task>? Action) : IFlow;

sealed class AppActionFlowRunner : IFlowRunner<AppActionFlow>
{
    public Task Execute(FlowContext context, AppActionFlow flow) => flow.Action?.Invoke() ?? Task.CompletedTask;
}
