namespace Velmora;

/// <summary>An asynchronous script of the application as a value that carries its arguments. One runner class runs each flow type.</summary>
public interface IFlow;

/// <summary>A flow that answers when it ends.</summary>
public interface IFlow<TResult>;
