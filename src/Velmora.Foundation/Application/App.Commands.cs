using Engine.Hosting;
using Engine.Reactive;

namespace Velmora;

public sealed partial class App
{
    readonly Dictionary<Type, object> handlers = [];

    /// <summary>What every command handler receives.</summary>
    public CommandContext CommandContext { get; } = new();

    /// <summary>The handler of a command type or the runner of a flow type, if one is registered.</summary>
    public object? FindHandler(Type served) => handlers.GetValueOrDefault(served);

    internal void RegisterCommandHandler(Type commandType, ICommandHandlerBase handler) =>
        Register(typeof(CommandHandlerCache<>), [commandType], handler, "command handler for command");

    internal void RegisterCommandHandler(Type commandType, Type resultType, ICommandHandlerBase handler) =>
        Register(typeof(CommandHandlerCache<,>), [commandType, resultType], handler, "command handler for command");

    /// <summary>Runs a command in a transaction of its own. An exception leaves the transaction open: the update loop then stops the game before anything is written.</summary>
    internal void ExecuteWithTransaction<TCommand>(TCommand command) where TCommand : struct, ICommand
    {
        using var _ = Untracked.Scope(); // a reaction that runs a command does not follow what the handler reads
        var slot = slots.Get<CommandHandlerCache<TCommand>>();
        var handler = slot.Handler; // a missing one is an error before the transaction begins
        if (IsHeldBack(slot))
            return;
        Begin(slot);
        handler.Execute(CommandContext, command);
        End();
    }

    internal TResult ExecuteWithTransaction<TCommand, TResult>(TCommand command) where TCommand : struct, ICommand<TResult>
    {
        using var _ = Untracked.Scope();
        var slot = slots.Get<CommandHandlerCache<TCommand, TResult>>();
        var handler = slot.Handler;
        Begin(slot);
        var result = handler.Execute(CommandContext, command);
        End();
        return result;
    }

    /// <summary>Runs a command inside the transaction of the command that asks for it.</summary>
    internal void ExecuteDirect<TCommand>(TCommand command) where TCommand : struct, ICommand
    {
        var slot = slots.Get<CommandHandlerCache<TCommand>>();
        if (!IsHeldBack(slot))
            slot.Handler.Execute(CommandContext, command);
    }

    internal TResult ExecuteDirect<TCommand, TResult>(TCommand command) where TCommand : struct, ICommand<TResult> =>
        slots.Get<CommandHandlerCache<TCommand, TResult>>().Handler.Execute(CommandContext, command);

    bool IsHeldBack(ICommandSlot slot) => !AreTablesWhole && slot.NeedsWholeTables;

    void Begin(ICommandSlot slot)
    {
        if (slot.IsLoggingEnabled)
            CoreAnalytics.ReportEvent("command", slot.JsonPayload);
        UserDataService.Root.BeginTransaction(slot.Name);
    }

    void End()
    {
        UserDataService.Root.CommitTransaction(null);
        if (!CommandContext.UserDataSaveRequested)
            return;
        CommandContext.UserDataSaveRequested = false;
        UserDataService.SaveUserData();
    }

    // One class that does not fit must not keep the others from being registered.
    void Register(Type slot, Type[] arguments, object handler, string kind)
    {
        ArgumentNullException.ThrowIfNull(handler);
        try
        {
            ((IHandlerSlot)slots.Get(slot.MakeGenericType(arguments))).SetHandler(handler);
            handlers[arguments[0]] = handler;
        }
        catch (Exception exception) when (exception is ArgumentException or InvalidCastException)
        {
            Log.Warning($"Failed to register {kind} '{arguments[0].Name}'");
        }
    }

    interface ICommandSlot
    {
        string Name { get; }

        string JsonPayload { get; }

        bool IsLoggingEnabled { get; }

        bool NeedsWholeTables { get; }
    }

    abstract class CommandSlot<THandler>(string name) : HandlerSlot<THandler>(name), ICommandSlot where THandler : class
    {
        public string JsonPayload { get; } = $$"""{"command": "{{name}}"}""";

        public bool IsLoggingEnabled { get; private set; }

        public bool NeedsWholeTables { get; private set; }

        public override void SetHandler(object handler)
        {
            base.SetHandler(handler);
            IsLoggingEnabled = handler is not INonLoggedCommandHandler;
            NeedsWholeTables = handler is IWholeTablesCommandHandler;
        }
    }

    sealed class CommandHandlerCache<TCommand>() : CommandSlot<ICommandHandler<TCommand>>(typeof(TCommand).Name) where TCommand : struct, ICommand;

    sealed class CommandHandlerCache<TCommand, TResult>() : CommandSlot<ICommandHandler<TCommand, TResult>>(typeof(TCommand).Name)
        where TCommand : struct, ICommand<TResult>;
}
