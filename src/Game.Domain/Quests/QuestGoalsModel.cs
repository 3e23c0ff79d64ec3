/*
 * Joins a quest's definition and saved record with the live numbers that its goals count. The
 * constructor turns each goal of the definition into a GoalModel with a delegate, so amounts are
 * read anew at each access. AllGoalsAchieved goes by the marks in the record,
 * AllGoalsCanBeAchieved by the amounts of this moment. FinishQuestCommand relies on CanBeFinished,
 * which needs the marks and a running quest.
 */
using Game.Domain.Currencies;
using Velmora.GameProperties;

namespace Game.Domain.Quests;

/// <summary>How far a task is done.</summary>
public sealed class QuestGoalsModel : Model<QuestDef, QuestData>
{
    [Inject] readonly QuestsModel quests;
    [Inject] readonly CurrenciesModel currencies;
    [Inject] readonly GamePropertiesModel gameProperties;

    readonly Computed<bool> canBeFinished;
    readonly GoalModel[] goals;

    public QuestGoalsModel(Lifetime lifetime, QuestDef def, QuestData data) : base(lifetime, def, data)
    {
        // IsActive is tested as well, so a quest that isn't running can't be finished even when
        // AllQuestGoalsAutoComplete is on.
        canBeFinished = new(lifetime, () => IsActive && AllGoalsAchieved);
        // Property goals come before currency goals in Goals. The record keeps start values and
        // marks by key alone, so a key must not occur in both lists of one quest.
        goals =
        [
            .. def.propertyGoals.Select(goal => new GoalModel(this, QuestGoalType.GameplayProperty, goal.Key, goal.Value, CountOf(goal.Key))),
            .. def.currencyGoals.Select(goal => new GoalModel(this, QuestGoalType.Currency, goal.Key, goal.Value, BalanceOf(goal.Key))),
        ];
    }

    public string Key => Def.key;
    public QuestModel Quest => quests.Get(Key);
    public IReadOnlyList<GoalModel> Goals => goals;

    public bool IsEnabled => Quest.IsEnabled;
    public bool IsStarted => Data.IsStarted.Value;
    public bool IsFinished => Data.IsFinished.Value;
    public bool IsActive => IsStarted && !IsFinished;

    /// <summary>For trying things out: every running quest can be finished.</summary>
    public bool AllQuestGoalsAutoComplete => gameProperties.Get(GameProperties.Booleans.AllQuestGoalsAutoComplete);

    /// <summary>
    /// A mark still counts after the amount has dropped again. A quest without goals passes too, as
    /// TrueForAll holds for an empty array.
    /// </summary>
    public bool AllGoalsAchieved => AllQuestGoalsAutoComplete || Array.TrueForAll(goals, static goal => goal.IsAchieved);

    /// <summary>Whether all goals are reached now, noted or not.</summary>
    public bool AllGoalsCanBeAchieved => AllQuestGoalsAutoComplete || Array.TrueForAll(goals, static goal => goal.CanBeAchieved);

    public bool CanBeFinished => canBeFinished.Value;

    /// <summary>
    /// The injected model is read when the delegate runs, not while the constructor builds the
    /// goals. GoalModel takes the start value off: a balance of 120 that began at 100 is progress
    /// of 20.
    /// </summary>
    Func<BigDouble> BalanceOf(string currencyKey) => () => currencies.Get(currencyKey).Amount;

    Func<BigDouble> CountOf(string goalKey)
    {
        // The property's name is settled once for each goal; only its value is read at each call.
        var counter = GetCounter(goalKey);
        return () => gameProperties.Get(counter);
    }

    /// <summary>
    /// A goal key without an arm of its own counts sessions, so a new kind of goal needs an arm
    /// here.
    /// </summary>
    static IntGamePropertyName GetCounter(string goalKey) => goalKey switch
    {
        CoreConstants.QuestGoalProperties.CAMPAIGN_MISSIONS_STARTED_COUNT => GameProperties.Ints.CampaignMissionStartCount,
        CoreConstants.QuestGoalProperties.CAMPAIGN_MISSIONS_COMPLETED_COUNT => GameProperties.Ints.CampaignMissionCompleteCount,
        CoreConstants.QuestGoalProperties.TOWER_MISSIONS_STARTED_COUNT => GameProperties.Ints.EndlessTowerStartCount,
        CoreConstants.QuestGoalProperties.SPECIAL_ORDER_MISSIONS_STARTED_COUNT => GameProperties.Ints.SpecialOrderStartCount,
        CoreConstants.QuestGoalProperties.AD_WATCHED => GameProperties.Ints.AdWatchedCount,
        CoreConstants.QuestGoalProperties.TIME_REWARDS_COLLECTED => GameProperties.Ints.TimeRewardsCollectedCount,
        CoreConstants.QuestGoalProperties.EQUIPMENT_UPGRADED => GameProperties.Ints.EquipmentItemUpgradedCount,
        CoreConstants.QuestGoalProperties.HERO_LEVEL_UP => GameProperties.Ints.HeroLevelUpCount,
        CoreConstants.QuestGoalProperties.BURST_UPGRADE_COUNT => GameProperties.Ints.BurstUpgradeCount,
        CoreConstants.QuestGoalProperties.DAILY_QUESTS_COMPLETED => GameProperties.Ints.DailyQuestsCompletedCount,
        CoreConstants.QuestGoalProperties.MAX_HEROES_TIER_REACHED => GameProperties.Ints.MaxHeroesTier,
        _ => GameProperties.Ints.SessionsCount,
    };
}
