/*
 * Takes items through their life: creation, wearing, new rolls, locks, dismantling and the repair
 * of records that no longer match the tables. Each test case has its own game with one kind of
 * item and three stats, so the outcome of a roll is known in advance. Tests create items with
 * Receive, send commands by guid and read the item, John's numbers, balances or errors. Base stats
 * stay with an item for good, while the extra ones can be rolled again.
 */
using Game.Domain.Definitions;
using Game.Domain.Equipment;
using Game.Domain.Items;
using Game.Domain.Stats;
using Velmora;
using Velmora.DropSystem;
using Velmora.Numerics;

namespace Game.Domain.Tests.Items;

/// <summary>The items here serve assault rifles, which John has and Seventeen has not.</summary>
public sealed class ItemTests : IDisposable
{
    const string Slot = "Slot_Head";

    /// <summary>
    /// The weights leave Common as the only rarity a stat can get, and Damage is the only row of
    /// type Item, so each extra stat is a Common Damage. The empty entry in base_stat_keys must be
    /// skipped.
    /// </summary>
    readonly PlayedGame game = new PlayedGame(
        ("items",
            """
            ---
            key: "Item1"
            type_by_hero_weapon: "AR"
            base_stat_keys: "Health;;Ammo"
            level_cap_by_rarity: 20
            slot: "Head"
            stat_rarity_chances: [{rarity: "Uncommon", weight: 0}, {rarity: "Common", weight: 1}]
            re_roll_price: {Memory_Card: "1 + locked_stats"}
            returned_price: {Repair_Kit: "5 * rarity", Gems: "rarity - 3"}
            """),
        ("stats",
            """
            ---
            key: "Health"
            stat_type: "ItemBase"
            hero: {max_health: {mul: "1 + source_lvl + lvl_multiplier"}}
            ---
            key: "Ammo"
            stat_type: "ItemBase"
            hero: {max_ammo: {add: "5"}}
            ---
            key: "Damage"
            stat_type: "Item"
            hero: {damage: {mul: "3 * rarity_mult"}}
            weapon: {shot_count: {add: "1"}}
            """)).Begin();

    readonly ReceivedItemsModel items;

    public ItemTests() => items = game.Get<ReceivedItemsModel>();

    public void Dispose()
    {
        // Source is static, so a source set during a game would otherwise carry over into tests
        // that run later.
        RandomUtils.Source = Random.Shared;
        game.Dispose();
    }

    /// <summary>
    /// Common has no extra stat, Epic one and Legendary two. Extra stats are numbered from 0 again,
    /// apart from the base stats.
    /// </summary>
    [Theory]
    [InlineData(ItemsRarity.Common, "Health 0, Ammo 1")]
    [InlineData(ItemsRarity.Epic, "Health 0, Ammo 1, Damage 0")]
    [InlineData(ItemsRarity.Legendary, "Health 0, Ammo 1, Damage 0, Damage 1")]
    public void A_new_item_has_the_stats_of_its_kind_and_more_the_rarer_it_is(ItemsRarity rarity, string stats)
    {
        var item = Receive(rarity);
        Assert.Equal(stats, string.Join(", ", item.Stats.Select(stat => $"{stat.Key} {stat.SortOrder}")));
        Assert.All(item.Stats, stat => Assert.Equal("Common", stat.Rarity));
        Assert.Equal(20 * (int)rarity, item.MaxPossibleLevel);
    }

    [Fact]
    public void An_item_helps_those_who_have_its_type_of_weapon_while_it_is_worn()
    {
        var (john, girl) = (game.Hero(CoreConstants.Heroes.John), game.Hero(CoreConstants.Heroes.Wicked));
        var (health, ammo, damage, shots, other) = Read();
        var item = Receive(ItemsRarity.Rare);
        // The slot's level does not reach the item before it is worn, which is why the item still
        // reads 1.
        game.Change(() => game.Data.EquippedSlots.Get(Slot).Level.Value = 10);
        Assert.Equal(1, item.Level);

        game.Execute(new EquipItemCommand(item.Guid, Slot));
        // At slot level 10 the health formula gives 1 + 10 + 1 = 12. The other hero has a
        // different weapon and must stay as she was.
        Assert.Equal((health * 12, ammo + 5, damage * 3, shots + 1, other), Read());

        // A second item pushes the first one out. The level stays with the slot, so health keeps
        // its factor of 12, but a Common item has no Damage stat and those bonuses go.
        game.Execute(new EquipItemCommand(Receive(ItemsRarity.Common).Guid, Slot));
        Assert.False(item.IsEquipped);
        Assert.Equal((health * 12, ammo + 5, damage, shots, other), Read());

        (BigDouble, int, BigDouble, BigDouble, BigDouble) Read() => (john.MaxHealth, john.MaxAmmo, john.Damage, john.Weapon.ShotCount, girl.MaxHealth);
    }

    [Fact]
    public void New_stats_act_at_once_and_the_old_ones_no_more()
    {
        var john = game.Hero(CoreConstants.Heroes.John);
        var damage = john.Damage;
        var item = Receive(ItemsRarity.Legendary);
        game.Execute(new EquipItemCommand(item.Guid, Slot));
        // The two Damage stats multiply each other, 3 * 3.
        Assert.Equal(damage * 9, john.Damage);

        var locked = item.Stats[2];
        game.Execute(new ToggleLockStatCommand(locked.Guid, item.Guid));
        // One locked stat makes the roll cost 1 + 1 = 2 cards, which leaves 1 of 3. The replaced
        // stat is Damage again, so the factor is still 9. Were the old stat still acting, it would
        // be 27.
        game.Earn("Memory_Card", 3);
        game.Execute(new ReRollItemStatsCommand(item.Guid));
        Assert.Equal((1, damage * 9), (game.Balance("Memory_Card"), john.Damage));
        Assert.Equal(["Health", "Ammo", "Damage", "Damage"], item.Stats.Select(stat => stat.Key));
        Assert.Equal(locked.Guid, item.Stats[2].Guid);
        Assert.True(item.Stats[2].LockedForDelete);

        // With one Damage stat destroyed, a single factor of 3 is left.
        game.Execute(new UnlockAllStatsForDeleteCommand(item.Guid));
        game.Execute(new DestroyStatCommand(locked.Guid, item.Guid));
        Assert.Equal(damage * 3, john.Damage);
    }

    [Fact]
    public void Whoever_holds_a_stat_can_read_it_after_a_new_roll()
    {
        game.Earn("Memory_Card", 5);
        var item = Receive(ItemsRarity.Legendary);
        var held = item.Stats;
        // ToArray reads the lines before the roll. A lazy query would run afterwards and compare
        // the new state with itself.
        var lines = held.SelectMany(static stat => stat.UpgradeAttributes).ToArray();
        game.Execute(new ToggleLockStatCommand(held[2].Guid, item.Guid));
        game.Execute(new ReRollItemStatsCommand(item.Guid));

        Assert.Equal(held.Take(3), item.Stats.Take(3));
        // The fourth stat was replaced, so the check below also reads the lines of a stat that its
        // item no longer has.
        Assert.NotEqual(held[3], item.Stats[3]);
        Assert.Equal(lines, held.SelectMany(static stat => stat.UpgradeAttributes));
    }

    /// <summary>
    /// Stats[0] is a base stat, which no roll touches, so locking it leaves the Damage stat free.
    /// Once that is locked too, nothing remains to roll, however many cards there are.
    /// </summary>
    [Fact]
    public void A_lock_on_a_stat_that_stays_anyway_keeps_no_roll_from_the_others()
    {
        game.Earn("Memory_Card", 5);
        var item = Receive(ItemsRarity.Epic);
        game.Execute(new ToggleLockStatCommand(item.Stats[0].Guid, item.Guid));
        Assert.True(item.CanReRoll);

        game.Execute(new ToggleLockStatCommand(item.Stats[^1].Guid, item.Guid));
        Assert.False(item.CanReRoll);
    }

    /// <summary>
    /// A Common item has no extra stat, and the only one of an Epic is locked in the second row.
    /// The third row has something to roll but lacks the one card it costs.
    /// </summary>
    [Theory]
    [InlineData(ItemsRarity.Common, false, 5, "No stats to re-roll")]
    [InlineData(ItemsRarity.Epic, true, 5, "No stats to re-roll")]
    [InlineData(ItemsRarity.Epic, false, 0, "Not enough currency Memory_Card")]
    public void Nobody_pays_for_a_roll_that_cannot_be(ItemsRarity rarity, bool isLocked, int cards, string refusal)
    {
        game.Earn("Memory_Card", cards);
        var item = Receive(rarity);
        if (isLocked)
            game.Execute(new ToggleLockStatCommand(item.Stats[^1].Guid, item.Guid));
        Assert.False(item.CanReRoll);

        game.Execute(new ReRollItemStatsCommand(item.Guid));
        Assert.Equal([refusal], game.Errors);
        Assert.Equal(cards, game.Balance("Memory_Card"));
    }

    [Fact]
    public void What_is_left_of_dismantled_items_waits_as_one_reward()
    {
        var (rare, epic, kept) = (Receive(ItemsRarity.Rare), Receive(ItemsRarity.Epic), Receive(ItemsRarity.Legendary));
        game.Execute(new EquipItemCommand(epic.Guid, Slot));
        // An unknown guid is passed over here and the items after it are still marked. Being worn
        // does not protect the Epic either.
        game.Execute(new MarkItemsToDeleteCommand([rare.Guid, "unknown", epic.Guid, kept.Guid], true));
        // This command flips the mark, which saves the Legendary item from the destruction that
        // follows.
        game.Execute(new MarkItemToDeleteCommand(kept.Guid));
        game.Execute(new DestroyMarkedItemsCommand());

        Assert.Equal([kept], items.Values);
        // Rare counts 3 and Epic 4, so the kits are 15 + 20 = 35 and the Gems 0 + 1. The amounts
        // are added up in one drop.
        Assert.Equal(
            [("Repair_Kit", 35), ("Gems", 1)],
            DropUtils.GetAllDrops(game.Data.Drops.First.Drop.Value).Select(drop => (drop.ItemKey, drop.BigDoubleAmount)));
    }

    [Fact]
    public void An_update_that_took_a_stat_or_a_slot_out_or_changed_its_kind_leaves_the_item()
    {
        var item = Receive(ItemsRarity.Common);
        game.Change(() =>
        {
            // Neither Slot_Tail nor Luck is in the tables. Before any clean-up the item must still
            // be readable, with level 1 and its two known stats.
            item.Data.EquippedSlotKey.Value = "Slot_Tail";
            item.Data.Stats.Lookup.Create("odd").StatKey.Value = "Luck";
        });
        Assert.Equal((1, 2), (item.Level, item.Stats.Count));

        // Revalidation changes the record itself: the odd stat is deleted and the item is taken
        // off.
        game.Execute(new RevalidateItemsStatsCommand());
        game.Execute(new RevalidateItemsSlotsCommand());
        Assert.Equal((2, false), (item.Data.Stats.Lookup.Count, item.IsEquipped));

        // The item is put into each slot in turn by writing the record, which skips the checks of
        // the equip command. Revalidation must keep it only where the slot fits.
        foreach (var slot in game.Get<EquippedSlotsModel>().Values)
        {
            game.Change(() => item.Data.EquippedSlotKey.Value = slot.Key);
            game.Execute(new RevalidateItemsSlotsCommand());
            Assert.Equal(slot.Fits(item), item.IsEquipped);
        }
    }

    /// <summary>
    /// Unlike marking for deletion, this stops at an unknown guid: the item before it stays marked
    /// and the one after it is not reached.
    /// </summary>
    [Fact]
    public void A_choice_ends_at_the_first_item_that_is_gone()
    {
        var (first, last) = (Receive(ItemsRarity.Common), Receive(ItemsRarity.Common));
        game.Execute(new MarkItemsToEquipCommand([first.Guid, "unknown", last.Guid]));
        Assert.Equal((true, false), (first.IsMarkedToEquip, last.IsMarkedToEquip));
        Assert.Equal(["Item not found - unknown"], game.Errors);
    }

    /// <summary>
    /// Relies on a new item being the last of Values, so it needs a command that succeeded.
    /// </summary>
    ReceivedItemModel Receive(ItemsRarity rarity)
    {
        game.Execute(new CreateItemCommand("Item1", rarity));
        return items.Values[^1];
    }
}
