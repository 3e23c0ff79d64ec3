using Game.Domain.Currencies;
using Game.Domain.Units;
using Velmora.ExpressionParser;

namespace Game.Domain.SpecialOrders;

/// <summary>A fight against a boss, for a price.</summary>
public sealed class SpecialOrderModel : Model<SpecialOrderDef, SpecialOrderData>
{
    const int REFRESH_COOLDOWN_HOURS = 24;

    [Inject] readonly GameData gameData;
    [Inject] readonly UnitsModel units;
    [Inject] readonly CurrenciesModel currencies;

    readonly ITimeService time;
    readonly Computed<bool> isUnlocked;
    readonly Computed<Dictionary<string, BigDouble>> fightPrice;
    readonly Computed<SpecialOrderFightAvailability> fightAvailability;

    public SpecialOrderModel(
        Lifetime lifetime, SpecialOrderDef def, SpecialOrderData data, ITimeService time,
        AppSharedFormulaContext formulas, AppSharedNumberFormulaContext numberFormulas)
        : base(lifetime, def, data)
    {
        this.time = time;
        var predicateCtx = new FormulaContext<int>(lifetime, formulas);
        var ctx = new FormulaContext<BigDouble>(lifetime, numberFormulas);
        isUnlocked = new(lifetime, () => def.unlockCondition.Holds(predicateCtx) && IsConditionBossDefeated());
        fightPrice = new(lifetime, () => def.fightPrice.Calc(ctx));
        fightAvailability = new(lifetime, FindShortage);
    }

    public string Key => Def.key;
    public string LocationKey => Def.locationKey;
    public string BossKey => Def.bossKey;

    /// <summary>The boss that has to be beaten first.</summary>
    public string? ConditionBossKey => Def.conditionBossKey;

    public IReadOnlyList<string> BossSkillsKeys => Def.bossSkillsKeys;
    public IReadOnlyList<string> SpecialOrdersRewardKeys => Def.specialOrdersRewardKeys;
    public float OrderWeight => Def.orderWeight;

    /// <summary>Whether the player can take the order today.</summary>
    public bool AvailableForSelection => Data.AvailableForSelection.Value;

    public bool IsUnlocked => isUnlocked.Value;

    public IReadOnlyDictionary<string, BigDouble> FightPrice => fightPrice.Value;

    public SpecialOrderFightAvailability FightAvailability => fightAvailability.Value;

    /// <summary>Whether the order is there today and the player can pay for it.</summary>
    public bool CanBeFought => AvailableForSelection && FightAvailability.Type == SpecialOrderFightAvailabilityType.Available;

    /// <summary>When new orders were drawn last. It is the same for all.</summary>
    public GameTime LastRefreshedTime => gameData.SpecialOrders.LastRefreshedSpecialOrdersTime.Value;

    /// <summary>What is left until midnight, when new orders are due. Afterwards it is negative.</summary>
    public TimeSpan RefreshCooldown => LastRefreshedTime.Date + TimeSpan.FromHours(REFRESH_COOLDOWN_HOURS) - time.Now;

    bool IsConditionBossDefeated() => ConditionBossKey == null || units.TryGet(ConditionBossKey, out var boss) && boss.DefeatedAtLeastOnce;

    SpecialOrderFightAvailability FindShortage() => currencies.TryFindShortage(fightPrice.Value, out var currencyKey)
        ? SpecialOrderFightAvailability.NotEnoughCurrency(currencyKey, fightPrice.Value[currencyKey])
        : SpecialOrderFightAvailability.Available();
}
