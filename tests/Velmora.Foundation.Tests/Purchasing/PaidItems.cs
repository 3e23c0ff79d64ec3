using Velmora.Purchasing;

namespace Velmora.Foundation.Tests.Purchasing;

/// In the game of the tests a coin comes with every payment.
sealed class PaidItems(TestGame game) : ICommandHandler<FinishPurchaseCommand>
{
    public void Execute(CommandContext context, FinishPurchaseCommand command) => game.Coins.Value++;
}
