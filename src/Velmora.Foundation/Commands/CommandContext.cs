using Engine.Ecs;

namespace Velmora;

/// <summary>What a command handler may do beside changing saved data.</summary>
public sealed class CommandContext
{
    /// <summary>Whether a handler asked to write the saved game once the outermost command has ended.</summary>
    internal bool UserDataSaveRequested { get; set; }

    /// <summary>Runs another command inside this one's transaction.</summary>
    public void Execute<TCommand>(TCommand command) where TCommand : struct, ICommand => App.Current.ExecuteDirect(command);

    /// <summary>Runs another command inside this one's transaction and returns its answer. The last argument only names the type of the answer.</summary>
    public TResult Execute<TCommand, TResult>(TCommand command, TResult _) where TCommand : struct, ICommand<TResult> =>
        App.Current.ExecuteDirect<TCommand, TResult>(command);

    /// <summary>Tells systems and subscribers; they hear it at the next world update.</summary>
    public void PublishEvent<T>(T data) where T : struct => World.Default.Events<T>().NextFrame(data);

    /// <summary>Writes the saved game once the outermost command has ended.</summary>
    public void RequestUserDataSave() => UserDataSaveRequested = true;
}
