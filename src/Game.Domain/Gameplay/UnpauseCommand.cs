/*
 * Restarts the host clock, withdraws the main menu's pause request and executes
 * EnableSessionSoundsCommand, which leaves ambience and effects at 0 if the player's Sound setting
 * is off.
 */
using Engine.Hosting;
using Game.Domain.MainMenu;

namespace Game.Domain.Gameplay;

/// <summary>Lets the battle go on, however often it was stopped.</summary>
public readonly record struct UnpauseCommand : ICommand;

sealed class UnpauseCommandHandler(GameHost host, MainMenuStateModel mainMenu) : ICommandHandler<UnpauseCommand>
{
    public void Execute(CommandContext context, UnpauseCommand command)
    {
        host.Clock.IsPaused = false;
        mainMenu.IsPauseRequested = false;
        context.Execute(new EnableSessionSoundsCommand());
    }
}
