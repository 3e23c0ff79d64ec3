using Velmora.UserData;

namespace Game.Domain.TimeRewards;

/// <summary>Mends the saved times after the player's clock was set back: those in the future become now. Otherwise whatever comes again
/// after some hours or days would first wait for the clock to catch up, be it for years.</summary>
public readonly record struct RevalidateTimesCommand : ICommand;

sealed class RevalidateTimesCommandHandler(GameData gameData, ITimeService time) : ICommandHandler<RevalidateTimesCommand>
{
    public void Execute(CommandContext context, RevalidateTimesCommand command)
    {
        foreach (var happened in FindTimes())
            if (time.InFuture(happened.Value))
                happened.Value = time.Now;
    }

    IEnumerable<UdValue<GameTime>> FindTimes() =>
    [
        gameData.FreeCollectsTimeRewards,
        gameData.UserStats.FirstOpenTime,
        gameData.UserStats.LastPlayedDaysCountUpdateDate,
        gameData.SpecialOrders.LastRefreshedSpecialOrdersTime,
        .. gameData.TimeRewards.Lookup.Select(static reward => reward.LastCollectionTime),
        .. gameData.TimeRewards.Lookup.Select(static reward => reward.LastRandomDropCheckTime),
        .. gameData.StoreGifts.Lookup.Select(static gift => gift.LastCollect),
        .. gameData.Quests.Lookup.Select(static quest => quest.LastRestartTime),
        .. gameData.RewardsPasses.Lookup.Select(static pass => pass.LastRestart),
    ];
}
