/*
 * Simulates a player over the real tables to prove that rewards can be reached. After a won run-up
 * to the first mission, each day starts passes and quests, fights and collects income, and every
 * fight or income ends in VisitHub, which spends and claims. BeginRows notes passes that restart
 * with rewards left over; the test fails on those, and on passes or one-time quests never
 * completed. The random source is static, seeded in the constructor and put back in Dispose.
 */
using Game.Domain.Bursts;
using Game.Domain.Campaigns;
using Game.Domain.Definitions;
using Game.Domain.EndlessTowers;
using Game.Domain.Equipment;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.Quests;
using Game.Domain.RewardsPasses;
using Game.Domain.SpecialOrders;
using Game.Domain.Summons;
using Game.Domain.Tests.Definitions;
using Game.Domain.TimeRewards;
using Game.Domain.Tutorials;
using Velmora;
using Velmora.GameProperties;

namespace Game.Domain.Tests.Quests;

/// <summary>Plays half an hour a day on paper, from the eighth mission to long after the last one, and watches no advertisement. Every second battle is lost, and
/// whatever comes in is spent at once.</summary>
[Trait("Checks", "Content")]
public sealed class QuestTablesTests : IDisposable
{
    const int FirstMission = 8;
    const int DaysAfterTheRoad = 21;
    const int LongestRoad = 100;

    // As many as there is time for, with all that is done in between.
    const int BattlesADay = 10;

    readonly PlayedGame game = new PlayedGame().Begin();
    readonly List<string> shortfalls = [];

    /// <summary>
    /// Field initializers run before this, so the game is already built; the fixed seed makes the
    /// draws from here on repeatable.
    /// </summary>
    public QuestTablesTests() => RandomUtils.Source = new Random(1);

    CampaignModel Chapter => game.Get<CampaignsModel>().Current!;

    bool IsRoadFree => game.Get<CampaignsModel>().AllCompleted;

    public void Dispose()
    {
        RandomUtils.Source = Random.Shared;
        game.Dispose();
    }

    [Fact]
    public void Every_row_of_rewards_can_be_filled_and_every_special_quest_done()
    {
        var tables = game.Get<GameDef>();
        Faults.AssertNone(game.Errors); // with a faulty table no chapter ends
        while (Chapter.Current!.LevelNumber < FirstMission)
            Fight(Chapter.Current, isWon: true);
        // Days are counted down only once the road is free, while day counts all of them. If the
        // road ends during day 40, that day is the first of the 21 and day 60 is the last.
        for (var (day, daysLeft) = (1, DaysAfterTheRoad); daysLeft > 0; day++, daysLeft -= IsRoadFree ? 1 : 0)
        {
            // Without this limit a player who gets stuck on a mission would keep the loop running
            // for ever, as daysLeft would stay at 21.
            Assert.True(day <= LongestRoad, $"The road doesn't end: the player is at mission {Chapter.Current!.LevelNumber}");
            BeginRows();
            PlayDay();
        }

        Faults.AssertNone(shortfalls);
        // A repeatable quest passes without having been done; only the others must have been
        // finished.
        AuthoredRows.CheckAll("quests", tables.Quests.Items, quest => Assert.True(game.Get<QuestsModel>().Get(quest.key) is { IsRepeatable: true } or { IsFinishedOnce: true }, "was never done"));
        AuthoredRows.CheckAll("reward_passes", tables.RewardsPasses.Items, row => Assert.True(game.Get<RewardsPassesModel>().Get(row.key).CompletedOnce, "was never filled"));
    }

    void BeginRows()
    {
        foreach (var row in game.Get<RewardsPassesModel>().Values.Where(static row => row.CanBeRestarted))
        {
            // This has to be looked at before the restart, which takes the gathered progress away
            // and offers the rewards anew.
            if (row.Rewards.Any(static reward => !reward.IsGranted))
                shortfalls.Add($"{AuthoredRows.Describe("reward_passes", row.Key)} came to {row.Progress} of {row.MaxProgress} at mission {Chapter.Current!.LevelNumber}");
            game.Execute(new RestartRewardsPassCommand(row.Key));
        }
        foreach (var quest in game.Get<QuestsModel>().Values)
            if (quest.CanBeStarted && (quest.IsRepeatable ? quest.CanBeRestarted : !quest.IsFinishedOnce))
                game.Execute(new StartQuestCommand(quest.Key));
    }

    void PlayDay()
    {
        CollectIncome();
        // The orders are renewed before they are offered for selection, so that ChooseBattle finds
        // those of today.
        if (game.Get<SpecialOrdersModel>().IsFeatureUnlocked)
        {
            game.Execute(new RefreshSpecialOrdersCommand());
            game.Execute(new MarkSpecialOrdersAvailableForSelectionCommand(3));
        }
        // Battles 0, 2, 4, 6 and 8 are won and the other five lost, apart from special orders,
        // which Fight completes either way.
        for (var battle = 0; battle < BattlesADay; battle++)
            Fight(ChooseBattle(battle), isWon: battle % 2 == 0);
        CollectIncome();
    }

    // Bosses as long as there are tickets, then mostly the road.
    LocationModel ChooseBattle(int battle)
    {
        if (game.Get<SpecialOrdersModel>().TryFind(static order => order.CanBeFought, out var order))
            return game.Get<LocationsModel>().Get(order.LocationKey);
        // The "and" binds before the "or": with the road free it is the tower each time, otherwise
        // battles 0, 3, 6 and 9, and those only if the tower is unlocked.
        return IsRoadFree || battle % 3 == 0 && game.Get<EndlessTowersModel>().IsFeatureUnlocked
            ? game.Get<EndlessTowersModel>().Values[0].TowerLocation
            : Chapter.Current!;
    }

    /// <summary>
    /// A lost battle is one that is entered and left without being completed, so it still counts
    /// for whatever follows the start of a mission.
    /// </summary>
    void Fight(LocationModel battle, bool isWon)
    {
        game.EnterBattle(battle.Key);
        if (isWon || battle.IsSpecialOrder)
            game.Execute(new CompleteLocationCommand(battle.Key));
        game.LeaveBattle();
        // The chapter doesn't move on by itself. This comes before the level number is stored, so
        // that the number belongs to the new chapter.
        if (Chapter.AllMissionsCompletedWithoutVictory)
            game.Execute(new SelectNextCampaignCommand());
        game.Execute(new SetIntGamePropertyCommand(Domain.GameProperties.Ints.CampaignLevelNumber, Chapter.Current!.LevelNumber));
        // There are no screens to lead through a lesson, so active ones in the hub are completed
        // outright, along with those that are ready.
        foreach (var lesson in game.Get<TutorialsModel>().Values)
            if (lesson.CanBeCompleted || lesson is { IsActive: true, Placement: TutorialPlacement.Hub })
                game.Execute(new CompleteTutorialCommand(lesson.Key));
        VisitHub();
    }

    void CollectIncome()
    {
        // Two of these make 24.1 hours a day, a little more than a day, so daily restarts come due
        // although the offset of Wait is rounded.
        game.Wait(TimeSpan.FromHours(12.05));
        game.Execute(new CollectTimeRewardsCommand());
        VisitHub();
    }

    /// <summary>
    /// The order matters: rewards are opened before spending so that there is something to spend,
    /// and those of finished quests are opened before passes are collected, as they can carry
    /// progress for them. What the passes give waits in the queue for the next visit.
    /// </summary>
    void VisitHub()
    {
        game.OpenDrops();
        Spend();
        foreach (var quest in game.Get<QuestsGoalsModel>().Values)
        {
            // Checked again for each quest, because finishing an earlier one can bring a later one
            // to its goal.
            game.Execute(new CheckQuestGoalsCommand());
            if (quest.CanBeFinished)
                game.Execute(new FinishQuestCommand(quest.Key));
        }
        game.OpenDrops();
        foreach (var row in game.Get<RewardsPassesModel>().Values.Where(static row => row.HasRewardsToCollect))
            game.Execute(new CollectRewardPassCommand(row.Key));
    }

    /// <summary>
    /// Heroes are called first so that new ones can fill empty slots, and slots are filled before
    /// levels are bought for the heroes in them.
    /// </summary>
    void Spend()
    {
        BuyAll(() => game.Get<SummonsModel>().Values.FirstOrDefault(static summon => summon.IsPurchaseAvailable), CallHeroes);
        game.Execute(new FillEmptySquadSlotsCommand());
        BuyAll(
            () => game.Get<HeroesModel>().UnlockedValues.FirstOrDefault(static hero => hero.IsTierUpAvailable),
            hero => game.Execute(new HeroTierUpCommand(hero.Guid)));
        // The lowest level goes first, which keeps the squad even: with slots at 3, 1 and 2, the
        // one at 1 is raised next.
        BuyAll(
            () => game.Get<SquadSlotsModel>().Values.Where(static slot => slot.IsLevelUpAvailable).MinBy(static slot => slot.Lvl),
            slot => game.Execute(new LevelUpHeroCommand(slot.HeroGuid!, SpendCurrency: true)));
        // Equipping comes before upgrading, because the search below passes over empty slots.
        foreach (var slot in game.Get<EquippedSlotsModel>().Values)
            game.Execute(new FastEquipItemSetCommand(slot.Key));
        BuyAll(
            () => game.Get<EquippedSlotsModel>().Values.Where(static slot => !slot.IsEmpty && slot.CanUpgrade).MinBy(static slot => slot.Level),
            slot => game.Execute(new UpgradeItemSlotCommand(slot.Key)));
        BuyAll(
            () => game.Get<BurstsModel>().Values.Where(static burst => burst.CanUpgrade).MinBy(static burst => burst.Lvl),
            burst => game.Execute(new UpgradeBurstCommand(burst.Key)));
    }

    void CallHeroes(SummonModel summon)
    {
        game.Execute(new PurchaseSummonCommand(summon.Key, summon.AvailableToPurchase));
        // The second argument only tells the compiler the type of the result, which isn't used;
        // the rewards are taken from the queue below.
        game.Host.World.Execute(new OpenSummonPacksCommand(summon.Key), default(IReadOnlyList<SummonDropInfo>)!);
        game.OpenDrops();
    }

    /// <summary>
    /// Looks afresh after each purchase, as one can make another impossible. It ends only when
    /// nothing is found, so buy must use up what findNext looks for, or the loop never ends.
    /// </summary>
    static void BuyAll<T>(Func<T?> findNext, Action<T> buy) where T : class
    {
        while (findNext() is { } next)
            buy(next);
    }
}
