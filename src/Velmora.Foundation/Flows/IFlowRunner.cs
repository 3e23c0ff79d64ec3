namespace Velmora;

/// <summary>What all flow runners share.</summary>
public interface IFlowRunnerBase;

/// <summary>Runs one flow type. The same object serves runs that overlap.</summary>
public interface IFlowRunner<in TFlow> : IFlowRunnerBase where TFlow : struct, IFlow
{
    /// <summary>Runs the flow; the task ends with it.</summary>
    Task Execute(FlowContext context, TFlow flow);
}

/// <summary>Runs one flow type that answers.</summary>
public interface IFlowRunner<in TFlow, TResult> : IFlowRunnerBase where TFlow : struct, IFlow<TResult>
{
    /// <summary>Runs the flow; the task ends with its answer.</summary>
    Task<TResult> Execute(FlowContext context, TFlow flow);
}
