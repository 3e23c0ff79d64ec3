using Game.Domain.Currencies;
using Game.Domain.Heroes;
using Game.Domain.Tutorials;
using Velmora.ExpressionParser;

namespace Game.Domain.Equipment;

/// <summary>Where equipment is worn.</summary>
public sealed class EquippedSlotsModel : KeyedSingleInstanceModel<EquippedSlotDef, EquippedSlotData, EquippedSlotModel>
{
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly CurrenciesModel currencies;
    [Inject] readonly TutorialsModel tutorials;

    readonly Computed<bool> isUpgradeDueToSquad;

    public EquippedSlotsModel(Lifetime lifetime, LookupCollection<EquippedSlotDef> defs, GameData gameData, AppSharedFormulaContext formulas)
        : base(lifetime, defs, gameData.EquippedSlots.Lookup)
    {
        isUpgradeDueToSquad = new(lifetime, () => IsUpgradeDueTo(heroes!.Squad));
        formulas.RegisterVariable("gear_up_due", () => IsUpgradeDueToSquad || AnyCanFastEquip && tutorials!.Equipment.IsCompletedOrActive ? 1 : 0);
    }

    /// <summary>Whether the player has something better for any slot than what is worn there.</summary>
    public bool AnyCanFastEquip => Values.Any(static slot => slot.CanFastEquip);

    public bool IsUpgradeDueToSquad => isUpgradeDueToSquad.Value;

    /// <summary>The mean level of what is worn. An empty slot counts as one of level 1.</summary>
    public float AverageItemsLevel => Values.Count == 0 ? 0 : (float)Values.Average(static slot => slot.IsEmpty ? 1 : slot.Level);

    /// <summary>Whether some heroes could wear something better, or what they wear can be raised and the player has enough for all of it. In either case the player
    /// has been shown how.</summary>
    public bool IsUpgradeDueTo(HeroModel[] wearers)
    {
        EquippedSlotModel[] worn = [.. Values.Where(slot => Array.Exists(wearers, hero => hero.WeaponType == slot.WeaponType))];
        return tutorials.Equipment.IsCompletedOrActive
            && Array.Exists(worn, slot => slot.CanFastEquip || slot.IsUpgradeAvailable && currencies.CanPay(slot.UpgradePrice, worn.Length));
    }
}
