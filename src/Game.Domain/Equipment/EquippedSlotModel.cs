using Game.Domain.Currencies;
using Game.Domain.Items;
using Velmora.ExpressionParser;

namespace Game.Domain.Equipment;

/// <summary>A place for equipment that all heroes with one type of weapon share. The level belongs to the place and stays when the item changes.</summary>
public sealed class EquippedSlotModel : Model<EquippedSlotDef, EquippedSlotData>
{
    [Inject] readonly ReceivedItemsModel items;
    [Inject] readonly CurrenciesModel currencies;

    readonly FormulaContext<BigDouble> ctx;
    readonly Computed<ReceivedItemModel?> equippedItem;
    readonly Computed<ReceivedItemModel?> bestItem;
    readonly Computed<Dictionary<string, BigDouble>> upgradePrice;
    readonly Computed<SlotLevelUpAvailability> levelUpAvailability;

    public EquippedSlotModel(Lifetime lifetime, EquippedSlotDef def, EquippedSlotData data, AppSharedNumberFormulaContext formulas) : base(lifetime, def, data)
    {
        ctx = new(lifetime, formulas);
        ctx.RegisterVariable("n", () => Level);
        equippedItem = new(lifetime, FindEquippedItem);
        bestItem = new(lifetime, FindBestItem);
        upgradePrice = new(lifetime, () => def.upgradePrice.Calc(ctx));
        levelUpAvailability = new(lifetime, FindLevelUpAvailability);
    }

    public string Key => Def.key;
    public SlotType SlotType => Def.slotType;
    public WeaponType WeaponType => Def.weaponType;
    public int Level => Data.Level.Value;

    public ReceivedItemModel? EquippedItem => equippedItem.Value;
    public string? EquippedItemGuid => EquippedItem?.Guid;
    public bool IsEmpty => EquippedItem == null;

    /// <summary>Whether only a rarer item lets the level rise.</summary>
    public bool AtMaxLevel => Level >= EquippedItem?.MaxPossibleLevel;

    public bool AtMaxPossibleLevel => Level >= Def.maxPossibleLevel;

    /// <summary>What the next level costs.</summary>
    public Dictionary<string, BigDouble> UpgradePrice => upgradePrice.Value;

    public SlotLevelUpAvailability LevelUpAvailability => levelUpAvailability.Value;
    public bool CanUpgrade => LevelUpAvailability.Type == SlotLevelUpAvailabilityType.Available;

    /// <summary>Whether the player has an item for the slot that nobody wears.</summary>
    public bool AnyItemExistInSlot => BestItem != null;

    /// <summary>Whether something rarer fits that nobody wears.</summary>
    public bool IsBetterItemExistInSlot => BestItem?.ItemRarity > EquippedItem?.ItemRarity;

    public bool CanFastEquip => IsEmpty ? AnyItemExistInSlot : IsBetterItemExistInSlot;

    /// <summary>Whether the player can make what is worn here better now, one way or the other.</summary>
    public bool IsUpgradeAvailable => CanFastEquip || !IsEmpty && CanUpgrade;

    /// <summary>The rarest item that fits and that nobody wears; of several the one that came first.</summary>
    internal ReceivedItemModel? BestItem => bestItem.Value;

    public bool Fits(ReceivedItemModel item) => item.TypeByHeroWeapon == WeaponType && item.SlotType == SlotType;

    ReceivedItemModel? FindEquippedItem() => items.EquippedItems.FirstOrDefault(item => item.EquippedSlotKey == Key);

    ReceivedItemModel? FindBestItem() => items.NotEquippedItems.Where(Fits).MaxBy(static item => item.ItemRarity);

    SlotLevelUpAvailability FindLevelUpAvailability()
    {
        if (currencies.TryFindShortage(UpgradePrice, out var currencyKey))
            return SlotLevelUpAvailability.NotEnoughCurrency(currencyKey, UpgradePrice[currencyKey]);
        if (AtMaxPossibleLevel)
            return SlotLevelUpAvailability.MaxedOut();
        return AtMaxLevel ? SlotLevelUpAvailability.RequireRarity() : SlotLevelUpAvailability.Available();
    }
}
