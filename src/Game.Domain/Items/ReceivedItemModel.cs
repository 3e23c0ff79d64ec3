using Game.Domain.Boosts;
using Game.Domain.Currencies;
using Game.Domain.Equipment;
using Game.Domain.Heroes;
using Game.Domain.Stats;
using Game.Domain.Weapons;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Items;

/// <summary>A piece of equipment that the player owns. It has the level of the slot that it is worn in, and acts on all heroes with its type of weapon.</summary>
public sealed class ReceivedItemModel : Model<ItemDef, ReceivedItemData>
{
    public const int DEFAULT_LEVEL = 1;

    [Inject] readonly HeroesModel heroes;
    [Inject] readonly WeaponsModel weapons;
    [Inject] readonly CurrenciesModel currencies;
    [Inject] readonly SharedItemsModel sharedItems;
    [Inject] readonly EquippedSlotsModel slots;
    [Inject] readonly LookupCollection<StatDef> statDefs;

    readonly AppSharedNumberFormulaContext formulas;
    readonly FormulaContext<BigDouble> ctx;
    readonly Atom<IReadOnlyList<ItemStatModel>> stats = new([]);
    readonly Atom<bool> isMarkedToDelete = new(false);
    readonly Atom<bool> isMarkedToEquip = new(false);
    readonly Computed<Dictionary<string, BigDouble>> reRollPrice;
    readonly Computed<Dictionary<string, BigDouble>> returnedPrice;

    public ReceivedItemModel(Lifetime lifetime, ItemDef def, ReceivedItemData data, AppSharedNumberFormulaContext formulas) : base(lifetime, def, data)
    {
        this.formulas = formulas;
        ctx = new(lifetime, formulas);
        ctx.RegisterVariable("rarity", () => (int)ItemRarity);
        ctx.RegisterVariable("locked_stats", () => LockedStatsCount);
        reRollPrice = new(lifetime, () => def.reRollPrice.Calc(ctx));
        returnedPrice = new(lifetime, () => def.returnedPrice.Calc(ctx));
    }

    public string Key => Def.key;
    public string Guid => Data.Guid;
    public WeaponType TypeByHeroWeapon => Def.typeByHeroWeapon;
    public SlotType SlotType => Def.slotType;

    /// <summary>An item whose rarity is lost in a damaged save counts as common.</summary>
    public ItemsRarity ItemRarity => Enum.TryParse<ItemsRarity>(Data.Rarity.Value, out var rarity) ? rarity : ItemsRarity.Common;

    /// <summary>What all items of the kind have in common.</summary>
    public SharedItemModel OriginalItem => sharedItems.Get(Key);

    public string? EquippedSlotKey => Data.EquippedSlotKey.Value;
    public bool IsEquipped => EquippedSlotKey != null;
    public int LevelCapByRarity => Def.levelCapByRarity;

    /// <summary>How far the slot can be raised while it holds the item.</summary>
    public int MaxPossibleLevel => (int)ItemRarity * LevelCapByRarity;

    public int Level => EquippedSlotKey is { } key && slots.TryGet(key, out var slot) ? slot.Level : DEFAULT_LEVEL;

    public IReadOnlyList<ItemStatModel> Stats => stats.Value;

    /// <summary>The stats that all items of the kind have.</summary>
    public IEnumerable<ItemStatModel> MainStats => Stats.Where(static stat => stat.StatType == StatTypes.ItemBase);

    /// <summary>The stats that the item has by chance.</summary>
    public IEnumerable<ItemStatModel> BonusStats => Stats.Where(static stat => stat.StatType == StatTypes.Item);

    public int LockedStatsCount => Stats.Count(static stat => stat.LockedForDelete);

    public Dictionary<string, BigDouble> ReRollPrice => reRollPrice.Value;

    /// <summary>What is left of the item when it is taken apart.</summary>
    public Dictionary<string, BigDouble> ReturnedPrice => returnedPrice.Value;

    public bool CanReRoll => HasStatsToReRoll && !currencies.TryFindShortage(ReRollPrice, out _);

    /// <summary>Whether a new roll would change anything.</summary>
    public bool HasStatsToReRoll => BonusStats.Any(static stat => !stat.LockedForDelete);

    public bool IsMarkedToDelete
    {
        get => isMarkedToDelete.Value;
        set => isMarkedToDelete.Value = value;
    }

    public bool IsMarkedToEquip
    {
        get => isMarkedToEquip.Value;
        set => isMarkedToEquip.Value = value;
    }

    public BoostInfo BoostStatInfo => BoostInfos.Item(Key);

    public override void Initialize()
    {
        base.Initialize();
        FollowStats();
        var records = Data.Stats.Lookup;
        Lifetime.Bracket(() => records.SelfChanged += FollowStats, () => records.SelfChanged -= FollowStats);
    }

    // Screens hold the models of stats, so a stat that stays keeps its model. A stat that no table knows any more is left out.
    void FollowStats()
    {
        var records = Data.Stats.Lookup;
        var known = stats.Value.ToDictionary(static stat => stat.Data);
        foreach (var (record, stat) in known)
            if (!records.Contains(record))
                stat.End();

        var current = new List<ItemStatModel>();
        foreach (var record in records)
            if (known.TryGetValue(record, out var stat))
                current.Add(stat);
            else if (statDefs.TryGet(record.StatKey.Value, out var def))
                current.Add(CreateStat(def, record));
        stats.Value = current;
    }

    ItemStatModel CreateStat(StatDef def, StatData record)
    {
        var stat = new ItemStatModel(Lifetime.CreateNested(), def, record, this, formulas);
        RegisterBoosts(stat);
        return stat;
    }

    void RegisterBoosts(ItemStatModel stat)
    {
        var weaponKey = TypeByHeroWeapon.ToString();
        if (stat.Def.heroUpgrade is { } heroBoosts)
            heroes.RegisterBoostsByWeapon(weaponKey, stat.Lifetime, heroBoosts, stat.Ctx, BoostStatInfo, _ => IsEquipped);
        if (stat.Def.weaponUpgrade is { } weaponBoosts)
            weapons.RegisterBoost(weaponKey, stat.Lifetime, weaponBoosts, stat.Ctx, BoostStatInfo, _ => IsEquipped);
    }
}
