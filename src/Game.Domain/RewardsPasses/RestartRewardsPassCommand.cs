using Game.Domain.Currencies;

namespace Game.Domain.RewardsPasses;

/// <summary>A row of rewards begins anew: what was gathered is gone, even if the player hasn't taken the rewards.</summary>
public readonly record struct RestartRewardsPassCommand(string RewardPassKey) : ICommand;

sealed class RestartRewardsPassCommandHandler(RewardsPassesModel passes, CurrenciesModel currencies, ITimeService time)
    : ICommandHandler<RestartRewardsPassCommand>
{
    public void Execute(CommandContext context, RestartRewardsPassCommand command)
    {
        if (!passes.TryGet(command.RewardPassKey, out var pass))
            return;
        pass.Data.LastRestart.Value = time.Now;
        pass.Data.GrantedRewards.Clear();
        if (currencies.TryGet(pass.Def.currency, out var currency))
            currency.Data.RemoveAmount(currency.Amount);
    }
}
