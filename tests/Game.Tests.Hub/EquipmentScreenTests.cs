using Engine.Hosting;
using Engine.ViewBinding;
using Game.Domain.Definitions;
using Game.Domain.Equipment;
using Game.Domain.Items;
using Game.UI.Views.Items;
using Velmora;
using Velmora.Numerics;
using Velmora.UI.Tutorials;

namespace Game.Tests.Hub;

/// <summary>A late game has 500 items, and nobody wears any of them.</summary>
public sealed class EquipmentScreenTests : IDisposable
{
    const string RepairKits = "Repair_Kit";

    readonly WholeGame game = new(preset: "late");

    ReceivedItemsModel Items => game.Get<ReceivedItemsModel>();

    IEnumerable<EquippedSlotModel> Slots => game.Get<EquippedSlotsModel>().Values;

    BigDouble Kits => game.Balance(RepairKits);

    string[] Guids => [.. Items.Values.Select(static item => item.Guid)];

    // The cards that can be seen, line by line.
    IEnumerable<ItemView> Cards => game.Shown().Select(static element => element.Get<ItemView>()).OfType<ItemView>();

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_best_gear_goes_into_every_slot_and_heroes_get_stronger()
    {
        var power = game.Heroes.Values.ToDictionary(static hero => hero.Key, static hero => hero.PowerRating);
        OpenEquipment();
        Tap("Equip best");
        game.Run(1);

        Assert.All(Slots, slot => Assert.Equal(Items.Values.Where(slot.Fits).Select(static item => (ItemsRarity?)item.ItemRarity).Max(), slot.EquippedItem?.ItemRarity));
        Assert.NotEmpty(Items.EquippedItems);
        Assert.All(game.Heroes.Values, hero => Assert.True(hero.PowerRating > power[hero.Key], hero.Key));

        var worn = Slots.Select(static slot => slot.EquippedItemGuid).ToArray();
        Tap("Equip best");
        game.Restart();
        Assert.Equal(worn, Slots.Select(static slot => slot.EquippedItemGuid));
    }

    [Fact]
    public void The_button_of_a_set_fills_that_set_only()
    {
        OpenEquipment();
        Tap("Equip");
        game.Run(0.5f);
        Assert.Equal(4, Slots.Where(static slot => !slot.IsEmpty).GroupBy(static slot => slot.WeaponType).Single().Count());
    }

    [Fact]
    public void The_inventory_shows_the_rarest_items_first_and_opens_them()
    {
        game.Run(1);
        Tap("inventory");
        var seen = new List<ItemsRarity>();
        for (var turn = 0; turn < 200; turn++)
        {
            seen.AddRange(Cards.Select(static card => Enum.Parse<ItemsRarity>(card.FindVariable<ViewVariableString>("rarity")!.Value)));
            game.Host.Input.Add(new PointerEvent(PointerAction.Scroll, PortraitColumn.Size / 2, -4));
            game.Run(0.1f);
        }
        Assert.Equal((ItemsRarity.Legendary, ItemsRarity.Common), (seen[0], seen[^1]));
        Assert.Equal(Enum.GetValues<ItemsRarity>().Reverse().SkipLast(1), seen.Distinct());

        Tap(Cards.Last());
        game.RunUntil(() => game.Sees("re_roll_stats"));
    }

    [Theory]
    [InlineData("at once")]
    [InlineData("with a double tap")]
    [InlineData("with the back key after it")]
    public void Dismantling_pays_what_was_promised_and_keeps_everything_else(string way)
    {
        OpenDismantling();
        for (var i = 0; i < 3; i++)
            Tap(Cards.First());
        var (marked, kept) = (Items.GuidsMarkedToDelete, Guids.Except(Items.GuidsMarkedToDelete).ToArray());
        Assert.Equal(3, marked.Count);
        var promise = Items.PriceOfMarkedToDelete[RepairKits];
        Assert.True(game.Sees(promise.ToString()));
        var kits = Kits;

        var button = game.Host.FindOnScreen("dismantle")!.Value;
        game.Tap("dismantle");
        if (way == "with a double tap")
            game.Click(button);
        if (way == "with the back key after it")
            game.Back();
        else
            game.Tap("Continue");
        game.Run(2);

        Assert.Equal(kept, Guids);
        Assert.Equal(kits + promise, Kits);
        game.Restart();
        Assert.Equal(kept, Guids);
        Assert.Equal(kits + promise, Kits);
    }

    [Fact]
    public void Whole_rarities_are_taken_apart_but_nothing_that_is_worn()
    {
        var worn = Items.Values.First(static item => item is { ItemRarity: ItemsRarity.Common, TypeByHeroWeapon: WeaponType.AR });
        game.Execute(new EquipItemCommand(worn.Guid, Slots.First(slot => slot.Fits(worn)).Key));
        string[] kept = [.. Items.Values.Where(item => item == worn || item.ItemRarity is not (ItemsRarity.Common or ItemsRarity.Rare)).Select(static item => item.Guid)];
        var kits = Kits;

        OpenDismantling();
        Tap(Cards.First());
        Tap("By rarity");
        Tap("Common");
        Tap("Uncommon");
        Tap("Rare");
        Tap("Uncommon");
        var promise = Items.PriceOfMarkedToDelete[RepairKits];
        game.Tap("dismantle");
        game.Tap("Continue");
        game.Run(1);

        Assert.Equal(kept, Guids);
        Assert.Equal(kits + promise, Kits);
        Assert.True(game.Sees("By rarity"));
        Assert.Empty(Items.GuidsMarkedToDelete);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_leaves_with_marks_keeps_everything(bool byRarity)
    {
        var all = Guids;
        OpenDismantling();
        Tap(Cards.First());
        if (byRarity)
        {
            Tap("By rarity");
            Tap("Epic");
        }
        Assert.NotEmpty(Items.GuidsMarkedToDelete);
        game.Back();
        game.Run(1);
        Assert.Empty(Items.GuidsMarkedToDelete);
        Assert.Equal(all, Guids);
    }

    [Fact]
    public void The_lesson_finds_its_button()
    {
        OpenEquipment();
        TutorialObjectGlobal.Enable("equipment", "equip_best");
        game.Run(0.1f);
        Assert.Equal(game.Host.FindOnScreen("equip_best"), game.MiddleOf(TutorialObjectGlobal.Shown!));
    }

    void OpenEquipment()
    {
        game.Run(1);
        Tap("Heroes");
        Tap("Gear");
    }

    void OpenDismantling()
    {
        OpenEquipment();
        Tap("Dismantle");
        game.RunUntil(() => game.Sees("By rarity"));
    }

    // A screen that is still on its way refuses to open the next one.
    void Tap(string name)
    {
        game.Tap(name);
        game.Run(0.5f);
        game.RunUntil(static () => App.ExecutingFlow == null);
    }

    void Tap(ItemView card)
    {
        game.Click(card.Element);
        game.RunFrames(2);
    }
}
