/*
 * Uses up one bought pack of a summon, picks an item from the pool that the summons share, and
 * builds its drop. The checks run first, so a summon that is unknown or has no packs, or an empty
 * pool, returns None before anything is changed. The drop is only returned; OpenSummonPacksCommand
 * calls this once per pack and queues the results together.
 */
using Engine.Hosting;
using Game.Domain.Analytics;
using Game.Domain.Heroes;
using Velmora.Analytics;
using Velmora.DropSystem;
using Velmora.GameProperties;

namespace Game.Domain.Summons;

/// <summary>Opens a pack and says what is in it. The reward itself still has to be given to the player.</summary>
public readonly record struct OpenSummonCommand(string SummonKey) : ICommand<SummonDropInfo>;

sealed class OpenSummonCommandHandler(SummonsModel summons, SummonItemsModel items, HeroesModel heroes, GameData gameData, IAnalytics analytics)
    : ICommandHandler<OpenSummonCommand, SummonDropInfo>
{
    public SummonDropInfo Execute(CommandContext context, OpenSummonCommand command)
    {
        if (!summons.TryGet(command.SummonKey, out var summon))
            return SummonDropInfo.None;
        if (!summon.IsPurchased)
        {
            Log.Error("No summons to open!");
            return SummonDropInfo.None;
        }
        var pool = items.Values.Where(static item => item.IsAvailable).ToArray();
        if (pool.Length == 0)
        {
            Log.Error("No available summons!");
            return SummonDropInfo.None;
        }

        // A guaranteed item goes before the weighted draw, and among several the first in the pool
        // wins. This happens before the pack is counted, so the choice rests on the packs opened
        // earlier.
        var item = pool.FirstOrDefault(static item => item.IsGuaranteed) ?? RandomUtils.GetRandomElementWithIntervals(pool, static item => item.Weight);
        var drop = context.Execute(new BuildDropCommand(item.DropDef), default(Drop));
        CountOpenedPack(context, summon);
        return new SummonDropInfo { IsRare = item.IsRare, Drop = drop, IsWishlisted = IsWishlistedHero(drop) };
    }

    /// <summary>
    /// Drops name a hero by key, not by guid, hence the search by key. A drop of another type is
    /// not looked up and counts as not wished for.
    /// </summary>
    bool IsWishlistedHero(Drop drop) =>
        drop.ItemTypeIs(CoreConstants.DropTypes.HERO)
        && heroes.TryFind(drop.ItemKey, static (key, hero) => hero.Key == key, out var hero) && hero.IsWishlisted;

    void CountOpenedPack(CommandContext context, SummonModel summon)
    {
        summon.Data.PurchasedCount.Value--;
        var opened = gameData.Summons.DropsCount.Value + 1;
        gameData.Summons.DropsCount.Value = opened;
        // Conditions of summon items can read the number of opened packs as a game property.
        // Without this sync the next pack of a batch could be drawn by the old number.
        context.Execute(new SyncGamePropertiesCommand());
        analytics.Send(new SummonDropAnalyticsEvent(opened));
    }
}
