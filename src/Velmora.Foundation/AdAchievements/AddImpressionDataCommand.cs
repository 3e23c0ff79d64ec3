/*
 * Adds one impression and its revenue to the saved statistics, whatever the type of advertisement.
 */
using Velmora.Advertising;
using Velmora.UserStats;

namespace Velmora.AdAchievements;

/// <summary>Counts an advertisement and what it earned.</summary>
public readonly record struct AddImpressionDataCommand(AdImpressionEvent ImpressionData) : ICommand;

sealed class AddImpressionDataCommandHandler(UdUserStatsRepo stats) : ICommandHandler<AddImpressionDataCommand>
{
    public void Execute(CommandContext context, AddImpressionDataCommand command)
    {
        // Both totals change in the same command, because the eCPM is their quotient.
        stats.AdRevenue.Value += command.ImpressionData.Revenue;
        stats.AdImpressionCount.Value++;
    }
}
