/*
 * Plays through equipment slots the way a player meets them: raising a slot, fast equipping, the
 * average level and the preview of a stat. Each test case gets its own game with three small
 * replacement tables, so prices and caps can be worked out by hand. The tests write levels
 * straight into the records with Change, hand out items with Receive, run a command and then read
 * models, balances and errors. The level belongs to the slot and not to the item worn in it.
 */
using Game.Domain.Definitions;
using Game.Domain.Equipment;
using Game.Domain.Items;
using Velmora.GameProperties;

namespace Game.Domain.Tests.Equipment;

public sealed class EquippedSlotTests : IDisposable
{
    /// <summary>
    /// Epic is the only entry in stat_rarity_chances, so a stat has a known rarity whatever the
    /// rarity of its item.
    /// </summary>
    readonly PlayedGame game = new PlayedGame(
        ("items",
            """
            ---
            key: "Helmet"
            type_by_hero_weapon: "AR"
            base_stat_keys: "Health"
            level_cap_by_rarity: 20
            slot: "Head"
            stat_rarity_chances: [{rarity: "Epic", weight: 1}]
            re_roll_price: {}
            returned_price: {}
            ---
            key: "Boots"
            type_by_hero_weapon: "AR"
            base_stat_keys: ""
            level_cap_by_rarity: 20
            slot: "Shoes"
            stat_rarity_chances: [{rarity: "Epic", weight: 1}]
            re_roll_price: {}
            returned_price: {}
            """),
        ("stats",
            """
            ---
            key: "Health"
            stat_type: "ItemBase"
            hero: {max_health: {add_percent: "10 * lvl_multiplier * rarity_mult"}}
            weapon: {extra_accuracy: {add: "source_lvl"}}
            ---
            key: "Damage"
            stat_type: "Item"
            """),
        ("equipped_slots",
            """
            ---
            key: "Slot_Head"
            slot: "Head"
            weapon_type: "AR"
            max_possible_level: 50
            upgrade_price: {Gems: "n - 5", Repair_Kit: "2 * n"}
            ---
            key: "Slot_Shoes"
            slot: "Shoes"
            weapon_type: "AR"
            upgrade_price: {Repair_Kit: "1"}
            ---
            key: "Slot_Head_MG"
            slot: "Head"
            weapon_type: "MG"
            upgrade_price: {Repair_Kit: "1"}
            """)).Begin();

    readonly EquippedSlotModel slot;

    public EquippedSlotTests() => slot = game.Get<EquippedSlotsModel>().Get("Slot_Head");

    public void Dispose() => game.Dispose();

    /// <summary>
    /// At level 4 the price is 8 kits and 4 - 5 = -1 Gems, and an amount below zero asks for
    /// nothing. At level 10 it is 5 Gems, so 4 are too few. A Common item holds the slot at 20,
    /// while an empty slot has no such cap. The price is checked before the top level: 50 needs 100
    /// kits, so 99 give NotEnoughCurrency and 100 give MaxedOut.
    /// </summary>
    [Theory]
    [InlineData(4, null, 0, 8, SlotLevelUpAvailabilityType.Available, null)]
    [InlineData(4, null, 0, 7, SlotLevelUpAvailabilityType.NotEnoughCurrency, "Not enough currency Repair_Kit")]
    [InlineData(10, null, 4, 100, SlotLevelUpAvailabilityType.NotEnoughCurrency, "Not enough currency Gems")]
    [InlineData(20, ItemsRarity.Common, 100, 100, SlotLevelUpAvailabilityType.RequireRarity, "Slot needs a rarer item")]
    [InlineData(20, ItemsRarity.Uncommon, 100, 100, SlotLevelUpAvailabilityType.Available, null)]
    [InlineData(50, null, 100, 100, SlotLevelUpAvailabilityType.MaxedOut, "Slot at max lvl")]
    [InlineData(50, null, 100, 99, SlotLevelUpAvailabilityType.NotEnoughCurrency, "Not enough currency Repair_Kit")]
    public void A_slot_rises_when_money_and_item_allow_it(
        int level, ItemsRarity? worn, int gems, int repairKits, SlotLevelUpAvailabilityType availability, string? refusal)
    {
        game.Earn("Gems", gems);
        game.Earn("Repair_Kit", repairKits);
        game.Change(() => slot.Data.Level.Value = level);
        if (worn is { } rarity)
            game.Execute(new EquipItemCommand(Receive("Helmet", rarity).Guid, slot.Key));
        Assert.Equal(availability, slot.LevelUpAvailability.Type);

        // The command is sent even when the slot is not available, so the refused rows also prove
        // that level, kits and counter stay as they were.
        game.Execute(new UpgradeItemSlotCommand(slot.Key));
        var isRaised = refusal == null;
        Assert.Equal((isRaised ? level + 1 : level, isRaised ? repairKits - 2 * level : repairKits), (slot.Level, game.Balance("Repair_Kit")));
        Assert.Equal(refusal == null ? [] : [refusal], game.Errors);
        Assert.Equal(isRaised ? 1 : 0, game.Get<GamePropertiesModel>().Get(Domain.GameProperties.Ints.EquipmentItemUpgradedCount));
    }

    [Fact]
    public void The_best_item_is_put_on_only_if_it_is_rarer()
    {
        // The Boots are rarer than any helmet here but belong to Shoes, so the head slot must not
        // offer them.
        Receive("Boots", ItemsRarity.Legendary);
        Assert.False(slot.CanFastEquip);
        var (rare, epic) = (Receive("Helmet", ItemsRarity.Rare), Receive("Helmet", ItemsRarity.Epic));
        // Of two free Epics the one received first is put on. The other is then equal and not
        // rarer, so a second fast equip changes nothing.
        Receive("Helmet", ItemsRarity.Epic);

        game.Execute(new FastEquipItemSetCommand(slot.Key));
        Assert.Equal((epic, false), (slot.EquippedItem, slot.CanFastEquip));
        game.Execute(new FastEquipItemSetCommand(slot.Key));
        Assert.Equal(epic, slot.EquippedItem);

        // A manual choice may put on a worse item. The slot then offers the Epic again, and taking
        // it frees the Rare one.
        game.Execute(new EquipItemCommand(rare.Guid, slot.Key));
        Assert.True(slot.CanFastEquip);
        game.Execute(new FastEquipItemSetCommand(slot.Key));
        Assert.Equal((epic, false), (slot.EquippedItem, rare.IsEquipped));
    }

    [Fact]
    public void Empty_slots_count_as_level_1_in_the_average()
    {
        var slots = game.Get<EquippedSlotsModel>();
        // The third slot stays empty, so its 7 counts as 1 and the mean is (5 + 3 + 1) / 3 = 3.
        // Counting the 7 would give 5, and leaving the slot out would give 4.
        game.Change(() =>
        {
            foreach (var (slot, level) in slots.Values.Zip([5, 3, 7]))
                slot.Data.Level.Value = level;
        });
        game.Execute(new EquipItemCommand(Receive("Helmet", ItemsRarity.Rare).Guid, "Slot_Head"));
        game.Execute(new EquipItemCommand(Receive("Boots", ItemsRarity.Rare).Guid, "Slot_Shoes"));
        Assert.Equal(3, slots.AverageItemsLevel);
    }

    [Fact]
    public void A_stat_shows_its_value_after_the_next_level_beside_the_present_one()
    {
        var stat = Assert.Single(Receive("Helmet", ItemsRarity.Common).Stats);
        game.Execute(new EquipItemCommand(stat.Item.Guid, slot.Key));
        game.Change(() => slot.Data.Level.Value = 19);
        stat.PreviewLvlIncrement = 1;

        // The step from 19 to 20 doubles the health line, which uses lvl_multiplier, while the
        // accuracy line follows source_lvl and grows by 1. The rarity shown is that of the stat,
        // although the item is Common.
        Assert.Equal(
            [("HeroMaxHealth", "Epic", 13.5, 27), ("WeaponExtraAccuracyPercent", "Epic", 19, 20)],
            stat.UpgradeAttributes.Select(line => (line.Parameter, line.Rarity, Math.Round(line.CurrentValue.ToDoubleUnsafe(), 4), line.PreviewValue)));
        // Equality leaves StatGuid out, so lines of different stats with the same content count as
        // equal.
        Assert.Equal(stat.UpgradeAttributes[0], stat.UpgradeAttributes[0] with { StatGuid = "another" });
    }

    /// <summary>
    /// The new item is taken to be the last of Values, which holds only if the command succeeded.
    /// After a refusal this would return an earlier item.
    /// </summary>
    ReceivedItemModel Receive(string key, ItemsRarity rarity)
    {
        game.Execute(new CreateItemCommand(key, rarity));
        return game.Get<ReceivedItemsModel>().Values[^1];
    }
}
