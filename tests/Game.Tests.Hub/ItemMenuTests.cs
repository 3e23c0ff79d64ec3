using System.Numerics;
using Engine.Canvas;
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

    IEnumerable<ReceivedItemModel> Marked => Items.Values.Where(static item => item.IsMarkedToEquip);

    // The chosen item stands above the list, in a larger card.
    Element? Chosen => game.Shown().FirstOrDefault(static element => element is { Name: "choice", Frame.Width: 250 });

    Element[] List => [.. game.Shown().Where(static element => element is { Name: "choice", Frame.Width: 180 })];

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
    public void The_rarest_items_come_first_and_one_of_them_is_chosen_and_put_on()
    {
        OpenGear();
        Tap("slot");
        game.Tap("equip");
        Assert.Empty(Items.EquippedItems);

        Click(List[0]);
        var first = Marked.Single();
        Assert.Equal(ItemsRarity.Legendary, first.ItemRarity);
        Click(List[1]);
        var second = Marked.Single();
        Assert.NotEqual(first, second);
        Click(Chosen!);
        Assert.Empty(Marked);
        Assert.Null(Chosen);
        Click(List[2]);
        Assert.Equal([second], Marked);

        Tap("equip");
        Assert.Equal([second], Items.EquippedItems);
        Assert.Empty(List);
        AssertNothingIsMarked();
        game.Restart();
        Assert.Equal(second.Guid, Assert.Single(Items.EquippedItems).Guid);
    }

    [Fact]
    public void A_double_click_chooses_the_item_that_was_under_the_mouse()
    {
        Open(new OpenComparableItemsListMenuFlow(HeadSlot));
        game.RunUntil(() => game.Sees("choice"));
        var last = Items.Values.Count(item => Slot.Fits(item) && item.ItemRarity == ItemsRarity.Legendary) - 1;
        DoubleClick(game.MiddleOf(List[last]));
        Assert.Equal(ItemsRarity.Legendary, Marked.Single().ItemRarity);
    }

    [Fact]
    public void A_slot_for_which_the_player_owns_nothing_says_so()
    {
        Open(new OpenComparableItemsListMenuFlow("Slot_Head_HGP"));
        game.RunUntil(() => game.Reads("ITEM_CHOICE_EMPTY"));
        game.Tap("equip");
        Assert.Empty(List);
        Assert.Empty(Items.EquippedItems);
    }

    [Fact]
    public void Whoever_takes_an_item_off_can_put_another_in_its_place()
    {
        OpenGear();
        for (var place = 0; place < 2; place++)
        {
            Tap("slot");
            Click(List[place]);
            var chosen = Marked.Single();
            Tap("equip");
            Assert.Equal([chosen], Items.EquippedItems);
            Tap("slot");
            Tap("un_equip");
            Assert.Empty(Items.EquippedItems);
        }
    }

    [Theory]
    [InlineData("un_equip", "un_equip")]
    [InlineData("un_equip", "upgrade")]
    [InlineData("upgrade", "un_equip")]
    [InlineData("re_roll_stats", "un_equip")]
    [InlineData("close", "un_equip")]
    public void Of_two_hasty_clicks_on_the_page_of_an_item_the_first_one_counts(string first, string second)
    {
        var item = Wear(ItemsRarity.Legendary, level: 5);
        OpenGear();
        Open(new OpenItemPageFlow(item.Guid));
        game.RunUntil(() => game.Sees("un_equip"));
        var (here, there) = (game.Host.FindOnScreen(first)!.Value, game.Host.FindOnScreen(second)!.Value);
        game.Click(here);
        game.Run(0.05f);
        game.Click(there);
        game.Run(1);

        Assert.Equal(first != "un_equip", item.IsEquipped);
        Assert.Equal(first is "upgrade" or "re_roll_stats", game.Sees("costButtonPanel"));
        Assert.Equal(first is "un_equip" or "close", game.Sees("equip_best"));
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
        foreach (var (open, mark) in new (string, string)[] { ("re_roll_stats", "bonus"), ("upgrade", "costButtonPanel") })
        {
            Open(new OpenItemPageFlow(item.Guid));
            game.Tap(open);
            game.Tap(mark);
            Leave(way);
            AssertNothingIsMarked();
        }
        Open(new OpenComparableItemsListMenuFlow("Slot_Body"));
        game.Tap("choice");
        Leave(way);
        AssertNothingIsMarked();
    }

    [Fact]
    public void A_double_click_that_opens_a_menu_buys_nothing_there()
    {
        var item = Wear(ItemsRarity.Legendary, level: 5);
        var (stats, upgrades, rolls) = (item.Stats, game.Balance(Upgrades), game.Balance(Rolls));
        foreach (var button in new[] { "upgrade", "re_roll_stats" })
        {
            Open(new OpenItemPageFlow(item.Guid));
            game.RunUntil(() => game.Sees(button));
            DoubleClick(game.Host.FindOnScreen(button)!.Value);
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
        game.RunUntil(() => game.Sees(button));
        Assert.Equal(item.IsEquipped, game.Sees("un_equip"));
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

    void OpenGear()
    {
        game.Run(1);
        Tap("Heroes");
        Tap("Gear");
    }

    void Open<TFlow>(TFlow flow) where TFlow : struct, IFlow
    {
        game.RunUntil(static () => App.ExecutingFlow == null);
        game.World.InitiateFlow(flow);
    }

    // A screen that is still on its way refuses to open the next one.
    void Tap(string name)
    {
        game.Tap(name);
        game.Run(0.5f);
        game.RunUntil(static () => App.ExecutingFlow == null);
    }

    void Click(Element card)
    {
        game.Click(card);
        game.Run(0.5f);
    }

    void DoubleClick(Vector2 place)
    {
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
                DoubleClick(game.Host.FindOnScreen("close")!.Value);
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
