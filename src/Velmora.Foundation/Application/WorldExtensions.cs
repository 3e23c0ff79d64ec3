using Engine.Ecs;
using Engine.Reactive;
using Engine.Tasks;

namespace Velmora;

/// <summary>What systems, widget states and cheats reach of the application.</summary>
public static class WorldExtensions
{
    /// <summary>Runs a command in a transaction of its own.</summary>
    public static void Execute<TCommand>(this World world, TCommand command) where TCommand : struct, ICommand =>
        App.Current.ExecuteWithTransaction(command);

    /// <summary>Runs a command in a transaction of its own and returns its answer. The last argument only names the type of the answer.</summary>
    public static TResult Execute<TCommand, TResult>(this World world, TCommand command, TResult _) where TCommand : struct, ICommand<TResult> =>
        App.Current.ExecuteWithTransaction<TCommand, TResult>(command);

    /// <summary>Starts a flow if none runs, and goes on without waiting for it.</summary>
    public static void InitiateFlow<TFlow>(this World world, TFlow flow) where TFlow : struct, IFlow
    {
        using var untracked = Untracked.Scope(); // a reaction that starts a flow does not follow what the flow reads
        App.Current.InitiateFlow(flow, checkSingle: true).Forget();
    }

    /// <summary>Starts a flow if none runs, and goes on without waiting for it. The last argument only names the type of the answer.</summary>
    public static void InitiateFlow<TFlow, TResult>(this World world, TFlow flow, TResult _) where TFlow : struct, IFlow<TResult>
    {
        using var untracked = Untracked.Scope();
        App.Current.InitiateFlow<TFlow, TResult>(flow, checkSingle: true).Forget();
    }

    /// <summary>Runs a few lines as a flow if none runs, and goes on without waiting for them.</summary>
    public static void InitiateFlow(this World world, Func<Task> action) => world.InitiateFlow(new AppActionFlow(action));

    /// <summary>Runs the update flow at the next pass of the update loop.</summary>
    public static void RequestAppUpdateFlow(this World world) => App.Current.FlowContext.RequestAppUpdateFlow();

    /// <summary>The application's service of a type.</summary>
    public static T Get<T>(this World world) => (T)App.Current.Container.Get(typeof(T));
}
