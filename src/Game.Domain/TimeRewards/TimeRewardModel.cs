using Game.Domain.Currencies;
using Game.Domain.Heroes;
using Velmora.DropSystem;
using Velmora.ExpressionParser;

namespace Game.Domain.TimeRewards;

/// <summary>Something that gathers by itself until it is collected: a currency steadily, or random finds.</summary>
public sealed class TimeRewardModel : Model<TimeRewardDef, TimeRewardData>
{
    public static readonly TimeSpan COLLECT_COOLDOWN = TimeSpan.FromMinutes(10);
    public static readonly TimeSpan RANDOM_REWARD_CHECK_INTERVAL = TimeSpan.FromMinutes(10);
    public static readonly TimeSpan FREE_MULT_COLLECT_COOLDOWN = TimeSpan.FromHours(24);

    const float TARGET_WEIGHT = 200;

    [Inject] readonly CurrenciesModel currencies;
    [Inject] readonly SquadSlotsModel squadSlots;
    [Inject] readonly GameData gameData;

    readonly ITimeService time;
    readonly FormulaContext<BigDouble> ctx;
    readonly Computed<BigDouble> alwaysDropValue;
    readonly Computed<bool> hasReward;
    readonly Computed<bool> cooldownIsOver;
    readonly Computed<bool> canFreeMultCollect;

    public TimeRewardModel(Lifetime lifetime, TimeRewardDef def, TimeRewardData data, ITimeService time, AppSharedNumberFormulaContext formulas)
        : base(lifetime, def, data)
    {
        this.time = time;
        ctx = new(lifetime, formulas);
        ctx.RegisterVariable("time_multiplier_minutes", () => TimePassedFromLastCollect.TotalMinutes);
        alwaysDropValue = new(lifetime, () => IsRandom || Currency == null ? 0 : Currency.Gpm * GpmMultiplier);
        hasReward = new(lifetime, () => PendingAmount >= def.minRequiredAmount);
        cooldownIsOver = new(lifetime, () => CollectCooldown <= TimeSpan.Zero);
        canFreeMultCollect = new(lifetime, () => FreeMultCollectCooldown <= TimeSpan.Zero);
    }

    public string Key => Def.key;
    public RewardTypes RewardType => Def.rewardType;
    public string? CurrencyKey => Def.currencyKey;
    public CurrencyModel? Currency => CurrencyKey != null && currencies.TryGet(CurrencyKey, out var currency) ? currency : null;
    public ItemsRarity ItemRarity => Def.itemRarity;

    /// <summary>Whether it gathers by random draws instead of steadily.</summary>
    public bool IsRandom => Def.isRandom;

    /// <summary>After so many hours nothing more gathers.</summary>
    public float MaxRewardTimerHour => Def.maxRewardTimerHour;

    public IReadOnlyList<string> RandomGeneratedItems => Data.RandomGeneratedItems;
    public BigDouble RandomGeneratedCurrencyAmount => Data.RandomGeneratedCurrencyAmount.Value;

    /// <summary>How many minutes of income the steady reward is worth.</summary>
    public BigDouble GpmMultiplier => Def.gpmMultiplier?.Calc(ctx) ?? 0;

    /// <summary>What has gathered steadily.</summary>
    public BigDouble AlwaysDropValue => alwaysDropValue.Value;

    /// <summary>What has gathered of the reward, steadily or by random draws.</summary>
    public BigDouble PendingAmount => RewardType switch
    {
        RewardTypes.Item => RandomGeneratedItems.Count,
        _ when IsRandom => RandomGeneratedCurrencyAmount,
        _ => AlwaysDropValue,
    };

    public bool HasReward => hasReward.Value;
    public bool CooldownIsOver => cooldownIsOver.Value;
    public bool CanCollect => HasReward && CooldownIsOver;

    /// <summary>The time for which rewards have gathered.</summary>
    public TimeSpan TimePassedFromLastCollect => GetTimePassed(Data.LastCollectionTime.Value);

    public double FromLastCollectSeconds => TimePassedFromLastCollect.TotalSeconds;

    /// <summary>The time since the last random draw.</summary>
    public TimeSpan TimePassedFromLastRandomDropCheck => GetTimePassed(Data.LastRandomDropCheckTime.Value);

    public double FromLastRandomDropsMinutes => TimePassedFromLastRandomDropCheck.TotalMinutes;

    /// <summary>The time until the next collection, negative once it is due. So are the other cooldowns.</summary>
    public TimeSpan CollectCooldown => Data.LastCollectionTime.Value + COLLECT_COOLDOWN - time.Now;

    public double UntilNextCollectSeconds => CollectCooldown.TotalSeconds;

    public TimeSpan RandomDropCheckCooldown => Data.LastRandomDropCheckTime.Value + RANDOM_REWARD_CHECK_INTERVAL - time.Now;

    /// <summary>Whether the next random draw has to wait: for its interval, or for the player to collect.</summary>
    public bool RandomRewardInCooldown => TimePassedFromLastCollect >= Limit || RandomDropCheckCooldown > TimeSpan.Zero;

    /// <summary>The time until the next bonus that costs no advertisement. It is the same for all rewards.</summary>
    public TimeSpan FreeMultCollectCooldown => gameData.FreeCollectsTimeRewards.Value + FREE_MULT_COLLECT_COOLDOWN - time.Now;

    public bool CanFreeMultCollect => canFreeMultCollect.Value;

    /// <summary>The chance of one random draw. It grows with the squad.</summary>
    public float RandomDropChance => IsRandom ? MathF.Floor(squadSlots.MinimumLvl / Def.targetLevel) / Def.weightModifier / TARGET_WEIGHT : 0;

    TimeSpan Limit => TimeSpan.FromHours(MaxRewardTimerHour);

    /// <summary>What the player gets by collecting now.</summary>
    public Drop BuildDrop()
    {
        if (!HasReward)
            return Drop.None;
        return RewardType == RewardTypes.Item
            ? Drop.LootBox(CoreConstants.DropTypes.LOOTBOX, Key, [.. RandomGeneratedItems.Select(BuildItemDrop)])
            : BuildCurrencyDrop(PendingAmount);
    }

    internal Drop BuildItemDrop(string itemKey) => Drop.Int(CoreConstants.DropTypes.ITEM, itemKey, (int)ItemRarity);

    internal Drop BuildCurrencyDrop(BigDouble amount) => Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, CurrencyKey!, amount);

    TimeSpan GetTimePassed(GameTime since) => time.Now - since is var passed && passed < Limit ? passed : Limit;
}
