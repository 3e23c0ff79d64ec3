using Game.Domain;
using Game.Domain.Definitions;
using Game.Domain.Equipment;
using Game.Domain.Heroes;
using Game.Domain.MainTabs;
using Game.Domain.Quests;
using Game.Domain.RewardsPasses;
using Game.Domain.Store;
using Game.Domain.Summons;
using Game.Domain.Teams;
using Game.Domain.TimeRewards;
using Game.Domain.Tutorials;
using Velmora;

namespace Game.Tests;

/// Plays the campaign as most people would: fights by hand, taps lessons away, takes whatever the hub gives without an advertisement, and spends
/// everything at once on whoever is weakest.
public sealed class OrdinaryPlayer(WholeGame game)
{
    const int Patience = 500;
    const float SecondsToLook = 1;

    // What leads on from the screens between two battles. A lesson lies on top of the others.
    static readonly string[] WaysOn = ["spotlight", "Continue", "leave", "close", "call", "Tap the box!", "Collect", "claim"];

    public bool TrainsHeroes { get; init; } = true;

    /// Fights the battle that has begun, to its end.
    public Outcome Fight()
    {
        var (mission, start) = (game.Location, game.Host.Clock.Time);
        var power = game.Heroes.SessionTeamPowerRating / mission.LevelPower;
        var isWon = mission.IsStealthPuzzle ? new Sniper(game).Solve() : new Bot(game).Fight();
        var health = game.Heroes.CurrentSessionPlayerTeam.Average(static hero => hero.HealthRatio.ToDoubleUnsafe());
        return new(mission.LevelNumber, isWon, game.Host.Clock.Time - start, power.ToDoubleUnsafe(), health);
    }

    /// Leaves whatever is open, from the result of a battle on, until only the hub is left.
    public void ReturnToHub()
    {
        game.Run(SecondsToLook);
        for (var looks = 0; game.Scene != SceneType.Hub || !HubScreens.IsHubFree || App.ExecutingFlow != null || Array.Exists(WaysOn, game.Sees); looks++)
        {
            if (looks > Patience)
                throw new TimeoutException("There is no way back to the hub");
            if (Array.Find(WaysOn, game.Sees) is { } way)
                game.Tap(way);
            else if (game.Scene == SceneType.Hub && !HubScreens.IsHubFree)
                game.Back();
            game.Run(SecondsToLook);
        }
    }

    /// Sees to the heroes and begins the next battle.
    public void SetOut()
    {
        if (TrainsHeroes)
        {
            Collect();
            CallHeroes();
        }
        Open("Heroes");
        if (TrainsHeroes)
            Spend();
        // What was bought may have been the condition of a lesson.
        ReturnToHub();
        Open("Map");
        game.Tap("start");
        game.RunUntil(() => game.Scene != SceneType.Hub && game.Sees("pause"), beforeEachFrame: GatherTeam);
    }

    // The tab that is open already has no name to tap.
    void Open(string tab)
    {
        if (game.Sees(tab))
            game.Tap(tab);
        ReturnToHub();
    }

    // Some missions have a team of their own, and the first one comes with a lesson.
    void GatherTeam()
    {
        if (!game.Sees("Best squad") && !game.Sees("spotlight"))
            return;
        game.Run(SecondsToLook);
        if (game.Sees("spotlight"))
        {
            game.Tap("spotlight");
            return;
        }
        game.Tap("Best squad");
        game.Tap("Battle");
    }

    // By the commands of the buttons, because a chapter takes hundreds of taps.
    void Collect()
    {
        if (IsOpen(CoreConstants.MainTabs.RADIO))
            game.Execute(new CollectTimeRewardsCommand());
        if (IsOpen(CoreConstants.MainTabs.LOCKED))
            foreach (var gift in game.Get<StoreGiftsModel>().Values.Where(static gift => gift is { IsReady: true, IsAvailable: true }))
                game.Execute(new CollectStoreGiftCommand(gift.Key));
        if (game.Get<TutorialsModel>().Quests.IsCompleted)
        {
            game.Execute(new CheckQuestGoalsCommand());
            foreach (var quest in game.Get<QuestsGoalsModel>().Values.Where(static quest => quest.CanBeFinished))
                game.Execute(new FinishQuestCommand(quest.Key));
            ReturnToHub();
            foreach (var row in game.Get<RewardsPassesModel>().Values)
                game.Execute(new CollectRewardPassCommand(row.Key));
        }
        ReturnToHub();
    }

    void CallHeroes()
    {
        while (IsOpen(CoreConstants.MainTabs.RADIO) && game.Get<SummonsModel>().Get(CoreConstants.Summons.SUMMON_SINGLE) is { IsPurchaseAvailable: true } summon)
        {
            game.Execute(new PurchaseSummonCommand(summon.Key, summon.AvailableToPurchase));
            Open("Recruit");
        }
    }

    bool IsOpen(string tab) => game.Get<MainTabsModel>().Get(tab) is { IsUnlocked: true, ShowUnlock: false };

    void Spend()
    {
        game.Execute(new EquipBestTeamCommand(CoreConstants.Teams.CAMPAIGN_TEAM));
        var squad = game.Get<TeamsModel>().CampaignTeam.Heroes;
        foreach (var hero in squad)
            while (hero.FuseAvailability.Type == HeroFuseAvailabilityType.Available)
                game.Execute(new HeroTierUpCommand(hero.Guid));
        while (squad.Where(static hero => hero.Slot?.LevelUpAvailability.Type == HeroLevelUpAvailabilityType.Available).MinBy(static hero => hero.Lvl) is { } weakest)
            game.Execute(new LevelUpHeroCommand(weakest.Guid, SpendCurrency: true));

        var slots = game.Get<EquippedSlotsModel>().Values;
        foreach (var slot in slots)
            game.Execute(new FastEquipItemSetCommand(slot.Key));
        while (slots.Where(static slot => slot is { IsEmpty: false, CanUpgrade: true }).MinBy(static slot => slot.Level) is { } lowest)
            game.Execute(new UpgradeItemSlotCommand(lowest.Key));
    }

    /// Power is the squad's, as a share of what the mission asks for. Health is the share that is left.
    public readonly record struct Outcome(int Mission, bool IsWon, double Seconds, double Power, double Health);
}
