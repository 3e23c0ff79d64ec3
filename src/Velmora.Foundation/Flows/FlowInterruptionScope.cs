namespace Velmora;

/// <summary>While it is open, other flows may start although its runner is still running.</summary>
public readonly struct FlowInterruptionScope : IDisposable
{
    readonly IFlowRunnerBase runner;
    readonly Dictionary<IFlowRunnerBase, int> scopes;

    internal FlowInterruptionScope(IFlowRunnerBase runner, Dictionary<IFlowRunnerBase, int> scopes)
    {
        this.runner = runner;
        this.scopes = scopes;
    }

    /// <summary>Closes the scope.</summary>
    public void Dispose()
    {
        if (scopes.TryGetValue(runner, out var count))
            scopes[runner] = Math.Max(0, count - 1);
    }

    internal void Enter() => scopes[runner] = scopes.GetValueOrDefault(runner) + 1;
}
