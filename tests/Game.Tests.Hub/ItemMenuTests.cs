using Game.Domain.Boosts;
using Game.Domain.Currencies;
using Game.Domain.Definitions;
using Game.Domain.Equipment;
using Game.Domain.Items;
using Game.Domain.Stats;
using Game.UI.Flows.Items;
using Velmora;
using Velmora.Numerics;

namespace Game.Tests.Hub;

public sealed class ItemMenuTests : IDisposable
{
    // Serves assault rifles, and John has one.
    const string HeadSlot = "Slot_Head";
    const string Upgrades = "Repair_Kit";
    const string Rolls = "Memory_Card";

    readonly WholeGame game = new(preset: "late");
    readonly int itemsAtFirst;

    public ItemMenuTests() => itemsAtFirst = Items.Values.Count;

    ReceivedItemsModel Items => game.Get<ReceivedItemsModel>();

    EquippedSlotModel Slot => game.Get<EquippedSlotsModel>().Get(HeadSlot);

    // What items and others add to the damage of those with an assault rifle, in percent.
    double ExtraDamage => 100 * game.Heroes.GetByKey("HeroAssaultJohn")!.Boosts.GetSummary(HeroParameter.HeroDamage).AdditivePercent.ToDoubleUnsafe();

    public void Dispose()
    {
        var lost = itemsAtFirst - Items.Values.Count;
        var debts = game.Get<CurrenciesModel>().Values.Where(static currency => currency.Amount < 0).ToArray();
        game.Dispose();
        Assert.Equal(0, lost);
        Assert.Empty(debts);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void An_item_is_chosen_for_a_free_slot_and_taken_off_again()
    {
        OpenSlot();
        game.Tap("choice");
        game.Tap("choice");
        var chosen = Assert.Single(Items.Values, static item => item.IsMarkedToEquip);
        game.Tap("equip");
        AssertNothingIsMarked();
        Assert.Equal([chosen], Items.EquippedItems);

        game.Restart();

        Assert.Equal(chosen.Guid, Assert.Single(Items.EquippedItems).Guid);
        OpenSlot();
        game.Tap("un_equip");
        game.RunUntil(() => !game.Sees("un_equip"));
        Assert.Empty(Items.EquippedItems);
    }

    [Fact]
    public void A_worn_item_is_compared_at_the_level_of_its_slot()
    {
        Wear(ItemsRarity.Common, level: 20);
        var (other, before) = (Find(ItemsRarity.Legendary), ExtraDamage);
        Open(new OpenItemPageFlow(other.Guid));
        game.Tap("change");
        var promised = other.Stats.SelectMany(static stat => stat.UpgradeAttributes).Where(static line => line.Parameter == nameof(HeroParameter.HeroDamage)).Sum(static line => line.PreviewValue.ToDoubleUnsafe());
        var worn = Slot.EquippedItem!.Stats[0].UpgradeAttributes[0].CurrentValue.ToDoubleUnsafe();
        game.RunUntil(() => game.Sees($"{BigString.ToString(promised)}%"));

        game.Tap("equip");

        Assert.Equal(other, Slot.EquippedItem);
        Assert.Equal(promised - worn, ExtraDamage - before, 3);
        AssertNothingIsMarked();
    }

    [Fact]
    public void An_upgrade_costs_and_gives_what_the_screen_says()
    {
        var item = Wear(ItemsRarity.Legendary, level: 19);
        Open(new OpenItemPageFlow(item.Guid));
        game.Tap("upgrade");
        game.RunUntil(() => game.Sees("costButtonPanel"));
        var (price, balance, before) = (Slot.UpgradePrice[Upgrades], game.Balance(Upgrades), ExtraDamage);
        var main = item.Stats[0];
        var (now, next) = (main.UpgradeAttributes[0].CurrentValue, main.UpgradeAttributes[0].PreviewValue);
        Assert.True(game.ReadsPrice(price));
        Assert.True(game.Sees($"+{BigString.ToString(next)}%"));

        game.Tap("costButtonPanel");

        Assert.Equal((20, balance - price, next), (item.Level, game.Balance(Upgrades), main.UpgradeAttributes[0].CurrentValue));
        Assert.True(ExtraDamage - before >= (next - now).ToDoubleUnsafe() - 0.001);

        game.Tap("costButtonPanel");
        game.Back();
        AssertNothingIsMarked();
        game.Restart();
        Assert.Equal(21, Slot.Level);
    }

    [Fact]
    public void A_locked_bonus_stays_when_the_others_are_drawn_anew()
    {
        var item = Find(ItemsRarity.Legendary);
        Open(new OpenItemPageFlow(item.Guid));
        game.Tap("re_roll_stats");
        game.Tap("bonus");
        var (kept, other) = (item.BonusStats.Single(static stat => stat.LockedForDelete), item.BonusStats.Single(static stat => !stat.LockedForDelete));
        var (price, balance) = (item.ReRollPrice[Rolls], game.Balance(Rolls));
        game.RunUntil(() => game.ReadsPrice(price));

        game.Tap("costButtonPanel");

        Assert.Equal(balance - price, game.Balance(Rolls));
        Assert.Contains(kept, item.BonusStats);
        Assert.DoesNotContain(other, item.BonusStats);

        game.Execute(new ToggleLockStatCommand(item.BonusStats.Single(stat => stat != kept).Guid, item.Guid));
        game.RunUntil(() => game.Reads("ITEM_OBSTACLE_AllLocked"));
        game.Tap("costButtonPanel");
        Assert.Equal(balance - price, game.Balance(Rolls));

        game.Tap("close");
        AssertNothingIsMarked();
        var stats = item.Stats.Select(static stat => stat.Guid).ToArray();
        game.Restart();
        Assert.Equal(stats, Items.GetByGuid(item.Guid).Stats.Select(static stat => stat.Guid));
    }

    [Theory]
    [InlineData("close")]
    [InlineData("double click")]
    [InlineData("back")]
    [InlineData("back twice")]
    [InlineData("mission")]
    [InlineData("quit")]
    public void Every_way_out_lifts_locks_marks_and_previews(string way)
    {
        var item = Wear(ItemsRarity.Legendary, level: 5);
        foreach (var (open, mark) in new (string, string)[] { ("re_roll_stats", "bonus"), ("change", "choice"), ("upgrade", "costButtonPanel") })
        {
            Open(new OpenItemPageFlow(item.Guid));
            game.Tap(open);
            game.Tap(mark);
            Leave(way);
            AssertNothingIsMarked();
        }
    }

    [Fact]
    public void A_double_click_that_opens_a_menu_buys_nothing_there()
    {
        var item = Wear(ItemsRarity.Legendary, level: 5);
        var (stats, upgrades, rolls) = (item.Stats, game.Balance(Upgrades), game.Balance(Rolls));
        foreach (var button in new[] { "upgrade", "re_roll_stats", "change" })
        {
            Open(new OpenItemPageFlow(item.Guid));
            game.RunUntil(() => game.Sees(button));
            DoubleClick(button);
            Leave("back");
        }
        Assert.Equal((5, upgrades, rolls), (item.Level, game.Balance(Upgrades), game.Balance(Rolls)));
        Assert.Equal(stats, item.Stats);
    }

    [Fact]
    public void An_item_that_is_taken_off_meanwhile_leaves_its_upgrade_empty()
    {
        var item = Wear(ItemsRarity.Legendary, level: 5);
        Open(new OpenItemUpgradeMenuFlow(HeadSlot));
        game.RunUntil(() => game.Sees("costButtonPanel"));
        game.Execute(new UnEquipItemCommand(item.Guid));
        game.Run(0.1f);
        Assert.False(game.Sees("costButtonPanel"));
        game.Back();
        AssertNothingIsMarked();
    }

    [Theory]
    [InlineData(ItemsRarity.Common, 20, "upgrade", "ITEM_OBSTACLE_Rarity")]
    [InlineData(ItemsRarity.Common, 0, "upgrade", "ITEM_OBSTACLE_NotWorn")]
    [InlineData(ItemsRarity.Common, 1, "re_roll_stats", "ITEM_OBSTACLE_NoBonus")]
    public void A_grey_button_says_why(ItemsRarity rarity, int level, string button, string reason)
    {
        var item = level > 0 ? Wear(rarity, level) : Find(rarity);
        Open(new OpenItemPageFlow(item.Guid));
        game.Tap(button);
        game.RunUntil(() => game.Reads(reason));
        Assert.Equal(Math.Max(1, level), item.Level);
    }

    [Fact]
    public void Who_can_not_pay_reads_how_much_is_missing_and_pays_nothing()
    {
        var item = Wear(ItemsRarity.Legendary, level: 1);
        game.Have(Upgrades, 1);
        Open(new OpenItemPageFlow(item.Guid));
        game.Tap("upgrade");
        game.RunUntil(() => game.Sees("3 more needed"));
        game.Tap("costButtonPanel");
        Assert.Equal((1, 1), (item.Level, game.Balance(Upgrades)));
    }

    ReceivedItemModel Find(ItemsRarity rarity) => Items.Values.First(item => item.ItemRarity == rarity && Slot.Fits(item));

    ReceivedItemModel Wear(ItemsRarity rarity, int level)
    {
        var item = Find(rarity);
        game.Execute(new EquipItemCommand(item.Guid, HeadSlot));
        while (Slot.Level < level)
            game.Execute(new UpgradeItemSlotCommand(HeadSlot));
        return item;
    }

    void OpenSlot()
    {
        foreach (var step in new[] { "Heroes", "Gear", "slot" })
        {
            game.RunUntil(static () => App.ExecutingFlow == null);
            game.Tap(step);
        }
    }

    void Open<TFlow>(TFlow flow) where TFlow : struct, IFlow
    {
        game.RunUntil(static () => App.ExecutingFlow == null);
        game.World.InitiateFlow(flow);
    }

    void DoubleClick(string name)
    {
        var place = game.Host.FindOnScreen(name)!.Value;
        for (var i = 0; i < 2; i++)
        {
            game.Click(place);
            game.Run(0.1f);
        }
    }

    void Leave(string way)
    {
        switch (way)
        {
            case "close":
                game.Tap("close");
                break;
            case "double click":
                DoubleClick("close");
                break;
            case "back":
                game.Back();
                break;
            case "back twice":
                game.Back();
                game.Back();
                break;
            case "mission":
                game.EnterMission("Mission_1_1");
                game.EnterHub();
                break;
            default:
                game.Restart();
                break;
        }
        game.Run(0.5f);
        while (game.Sees("close"))
        {
            game.Tap("close");
            game.Run(0.5f);
        }
    }

    void AssertNothingIsMarked()
    {
        Assert.DoesNotContain(Items.Values, static item => item.IsMarkedToEquip);
        Assert.DoesNotContain(Items.Values.SelectMany(static item => item.Stats), static stat => stat.LockedForDelete || stat.PreviewLvlIncrement != 0);
    }
}
