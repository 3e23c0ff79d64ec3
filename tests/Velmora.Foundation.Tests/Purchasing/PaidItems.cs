using Velmora.Purchasing;

namespace Velmora.Foundation.Tests.Purchasing;

/// <summary>In the game of the tests a coin comes with every payment.</summary>
sealed class PaidItems(TestGame game) : ICommandHandler<FinishPurchaseCommand>
{
    public void Execute(CommandContext context, FinishPurchaseCommand command) => game.Coins.Value++;
}
