/*
 * Overwrites the saved minute total with the given number, leaves the counted seconds alone, and
 * throws unless a transaction is open.
 */
namespace Velmora.UserStats;

/// <summary>Lets testers be players of many hours.</summary>
public readonly record struct CheatSetPlaytimeMinutesCommand(int Minutes) : ICommand;

sealed class CheatSetPlaytimeMinutesCommandHandler(UdUserStatsRepo stats) : ICommandHandler<CheatSetPlaytimeMinutesCommand>
{
    public void Execute(CommandContext context, CheatSetPlaytimeMinutesCommand command) => stats.PlaytimeMinutes.Value = command.Minutes;
}
