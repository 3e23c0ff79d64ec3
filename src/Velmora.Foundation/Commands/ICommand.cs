namespace Velmora;

/// <summary>One lasting change of the game as a value that carries its arguments. One handler class executes each command type.</summary>
public interface ICommand;

/// <summary>A command that answers.</summary>
public interface ICommand<TResult>;
