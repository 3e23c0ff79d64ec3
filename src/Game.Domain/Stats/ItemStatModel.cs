using Game.Domain.Boosts;
using Game.Domain.Items;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Stats;

/// <summary>A stat of an item. It grows with the level of the slot in which the item is worn.</summary>
public sealed class ItemStatModel : IHasLifetime
{
    const int LevelsPerStep = 10;

    readonly LifetimeController life;
    readonly FormulaContext<BigDouble> previewCtx;
    readonly Atom<int> previewLvlIncrement = new(0);
    readonly Computed<List<StatItemBoost>> upgradeAttributes;

    internal ItemStatModel(LifetimeController life, StatDef def, StatData data, ReceivedItemModel item, AppSharedNumberFormulaContext formulas)
    {
        (this.life, Def, Data, Item) = (life, def, data, item);
        Ctx = CreateContext(formulas, () => SourceLevel);
        previewCtx = CreateContext(formulas, () => PreviewSourceLevel);
        upgradeAttributes = new(Lifetime, GetUpgradeAttributes);
    }

    public Lifetime Lifetime => life.Lifetime;
    public StatDef Def { get; }
    public StatData Data { get; }
    public ReceivedItemModel Item { get; }

    public string Key => Def.key;
    public string Guid => Data.Guid;
    public StatTypes StatType => Def.statType;

    /// <summary>A stat whose rarity is lost in a damaged save counts as common.</summary>
    public string Rarity => (Enum.TryParse<StatsRarity>(Data.Rarity.Value, out var rarity) ? rarity : StatsRarity.Common).ToString();

    public int SortOrder => Data.SortOrder.Value;

    /// <summary>Whether the stat stays when the others are drawn anew.</summary>
    public bool LockedForDelete => Data.LockedForDelete.Value;

    public bool IsActive => Item.IsEquipped;

    public float RarityMult => Enum.Parse<StatsRarity>(Rarity) switch
    {
        StatsRarity.Common => 1,
        StatsRarity.Uncommon => 1.1f,
        StatsRarity.Rare => 1.2f,
        StatsRarity.Epic => 1.35f,
        _ => 1.6f,
    };

    public int SourceLevel => Item.Level;
    public int SourceLevelMultiplier => SourceLevel / LevelsPerStep;

    /// <summary>How many levels ahead the preview looks.</summary>
    public int PreviewLvlIncrement
    {
        get => previewLvlIncrement.Value;
        set => previewLvlIncrement.Value = value;
    }

    public int PreviewSourceLevel => SourceLevel + PreviewLvlIncrement;
    public int PreviewSourceLevelMultiplier => PreviewSourceLevel / LevelsPerStep;

    public BoostInfo BoostStatInfo => Item.BoostStatInfo;

    /// <summary>What the stat gives now and at the level of the preview, a line for each boost. Screens may still ask a stat that was rolled away.</summary>
    public IReadOnlyList<StatItemBoost> UpgradeAttributes => Lifetime.IsDisposed ? GetUpgradeAttributes() : upgradeAttributes.Value;

    /// <summary>The names that the formulas of the stat read.</summary>
    internal FormulaContext<BigDouble> Ctx { get; }

    public List<StatItemBoost> GetUpgradeAttributes() => [.. GetBoostsAttributes(Def.heroUpgrade), .. GetBoostsAttributes(Def.weaponUpgrade)];

    public IEnumerable<StatItemBoost> GetBoostsAttributes<TParameter>(BoostsBaseDef<TParameter>? boostsDef) where TParameter : struct, Enum =>
        StatItemBoost.Build(boostsDef, static _ => true, Ctx, previewCtx, BoostStatInfo).Select(line => line with { Rarity = Rarity, StatGuid = Guid });

    /// <summary>Ends what the stat does for those who wear the item.</summary>
    internal void End() => life.Dispose();

    FormulaContext<BigDouble> CreateContext(AppSharedNumberFormulaContext formulas, Func<int> level)
    {
        var ctx = new FormulaContext<BigDouble>(Lifetime, formulas);
        ctx.RegisterVariable("source_lvl", () => level());
        ctx.RegisterVariable("lvl_multiplier", () => level() / LevelsPerStep);
        ctx.RegisterVariable("rarity_mult", () => RarityMult);
        return ctx;
    }
}
