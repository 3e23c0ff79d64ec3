using Game.Domain.Heroes;
using Game.Domain.Tutorials;
using Velmora.ExpressionParser;

namespace Game.Domain.Equipment;

/// <summary>Where equipment is worn.</summary>
public sealed class EquippedSlotsModel : KeyedSingleInstanceModel<EquippedSlotDef, EquippedSlotData, EquippedSlotModel>
{
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly TutorialsModel tutorials;

    readonly Computed<bool> anyUpgradeAvailable;

    public EquippedSlotsModel(Lifetime lifetime, LookupCollection<EquippedSlotDef> defs, GameData gameData, AppSharedFormulaContext formulas)
        : base(lifetime, defs, gameData.EquippedSlots.Lookup)
    {
        anyUpgradeAvailable = new(lifetime, () => FindWornBy(heroes!.Squad).Any(static slot => slot.IsUpgradeAvailable));
        formulas.RegisterVariable("gear_up_available", () => AnyUpgradeAvailable ? 1 : 0);
    }

    /// <summary>Whether the player has something better for any slot than what is worn there.</summary>
    public bool AnyCanFastEquip => Values.Any(static slot => slot.CanFastEquip);

    /// <summary>Whether the player can make the squad's equipment better now and has been shown how.</summary>
    public bool AnyUpgradeAvailable => anyUpgradeAvailable.Value;

    /// <summary>The mean level of what is worn. An empty slot counts as one of level 1.</summary>
    public float AverageItemsLevel => Values.Count == 0 ? 0 : (float)Values.Average(static slot => slot.IsEmpty ? 1 : slot.Level);

    /// <summary>The slots of some heroes, once the player has been shown what they are for.</summary>
    public IEnumerable<EquippedSlotModel> FindWornBy(HeroModel[] wearers) =>
        tutorials.Equipment.IsCompletedOrActive ? Values.Where(slot => Array.Exists(wearers, hero => hero.WeaponType == slot.WeaponType)) : [];
}
