/*
 * Stops the host clock, then silences the session sounds by command. The pause is a flag and not a
 * count, so pausing twice changes nothing more.
 */
using Engine.Hosting;

namespace Game.Domain.Gameplay;

/// <summary>Stops the battle. The interface goes on.</summary>
public readonly record struct PauseCommand : ICommand;

sealed class PauseCommandHandler(GameHost host) : ICommandHandler<PauseCommand>
{
    public void Execute(CommandContext context, PauseCommand command)
    {
        host.Clock.IsPaused = true;
        context.Execute(new DisableSessionSoundsCommand());
    }
}
