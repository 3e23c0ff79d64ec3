namespace Velmora;

/// <summary>What all command handlers share.</summary>
public interface ICommandHandlerBase;

/// <summary>Executes one command type.</summary>
public interface ICommandHandler<in TCommand> : ICommandHandlerBase where TCommand : struct, ICommand
{
    /// <summary>Changes the saved game. It runs to its end at once and may reach other commands only through the context.</summary>
    void Execute(CommandContext context, TCommand command);
}

/// <summary>Executes one command type that answers.</summary>
public interface ICommandHandler<in TCommand, out TResult> : ICommandHandlerBase where TCommand : struct, ICommand<TResult>
{
    /// <summary>Changes the saved game. It runs to its end at once and may reach other commands only through the context.</summary>
    TResult Execute(CommandContext context, TCommand command);
}

/// <summary>Marks a handler whose commands run too often to be reported one by one.</summary>
public interface INonLoggedCommandHandler;

/// <summary>Marks a handler that removes something saved, or ends a chapter, because of what the tables have or lack.</summary>
/// <remarks>While a faulty row is left out, its commands do nothing: a slip of the pen must not cost progress. Flows look whether such a command took effect. Only commands without an answer can be held back.</remarks>
public interface IWholeTablesCommandHandler;
