/*
 * Checks whether a burst may be upgraded, takes the price, raises the level and counts the upgrade
 * in a game property. An unknown key ends the command silently, while an obstacle is logged;
 * neither changes anything.
 */
using Engine.Hosting;
using Game.Domain.Currencies;
using Velmora.GameProperties;

namespace Game.Domain.Bursts;

/// <summary>Buys the next level of a burst.</summary>
public readonly record struct UpgradeBurstCommand(string BurstKey) : ICommand;

sealed class UpgradeBurstCommandHandler(BurstsModel bursts, CurrenciesModel currencies) : ICommandHandler<UpgradeBurstCommand>
{
    public void Execute(CommandContext context, UpgradeBurstCommand command)
    {
        if (!bursts.TryGet(command.BurstKey, out var burst))
            return;
        if (FindObstacle(burst) is { } obstacle)
        {
            Log.Error(obstacle);
            return;
        }
        // Payment must come before the new level: Price is computed from the current level, so
        // after the increment it would be the cost of the level after this one.
        currencies.Pay(burst.Price);
        burst.Data.Lvl.Value++;
        context.Execute(new IncrementGamePropertyIntCommand(GameProperties.Ints.BurstUpgradeCount, 1));
    }

    string? FindObstacle(BurstModel burst)
    {
        if (!burst.IsUnlocked)
            return "Burst is locked";
        // Asked before the price, because the price at the highest level is empty and says nothing
        // about whether an upgrade is possible.
        if (burst.AtMaxLvl)
            return "Burst at max lvl";
        return currencies.TryFindShortage(burst.Price, out var currencyKey) ? "Not enough currency " + currencyKey : null;
    }
}
