/*
 * Checks the authored tables in two ways: TableCheck follows each name in them, and further tests
 * load a GameDef and compare rows of different tables with each other. One test puts broken files
 * beside the real ones to prove that faults are found and placed. The tests get their tables from
 * Files, which builds a new cache on each call, so added files stay within the test that asked for
 * them.
 */
using System.Text;
using Engine.Assets;
using Game.Domain.Definitions;
using Velmora.Collections;

namespace Game.Domain.Tests.Definitions;

[Trait("Checks", "Content")]
public class TablesTests
{
    const string Label = "Configs";

    readonly AssetStore assets = new(AssetStore.FindContent());

    [Fact]
    public void Every_name_in_the_tables_leads_somewhere()
    {
        // The joined faults serve as the message of the assertion too, so a failure lists them all
        // and not just the first.
        var faults = string.Join('\n', FindFaults([]));
        Assert.True(faults == "", faults);
    }

    [Fact]
    public void A_fault_is_found_with_its_place()
    {
        // Each file is small enough to count its lines by hand. Raw strings lose the indentation
        // of their closing quotes, so every key starts its line, which the search for a place
        // depends on. The real tables are loaded as well, so 'Bucks' is known here and 'Buck' is
        // not.
        var faults = FindFaults(new()
        {
            ["Configs/broken/stats"] = """
                ---
                key: "Luck"
                stat_type: "Item"
                hero: {damage: {add: "10 * rarity_mul"}}
                """,
            ["Configs/broken/squad_slots"] = """
                ---
                key: "Slot_6"
                price: {Bucks: "n", Buck: "TierLastViewed"}
                max_level: 250
                default_hero: "John"
                """,
            ["Configs/broken/achievements"] = """
                ---
                key: "first_shot"
                property: "Shots"
                valu: 1
                """,
            ["Configs/broken/campaigns"] = """
                ---
                key: "Harbour"
                order: 2
                scene: "scenes/Campaigns/Dessert"
                """,
            ["Configs/broken/main_tabs"] = """
                ---
                key: "Garden"
                unlock_condition: "Tutorial_25_Burst_complete"
                type: "Primary"
                """,
            ["Configs/broken/quests"] = """
                ---
                key: "Leisure"
                """,
            ["Configs/broken/reward_passes"] = """
                ---
                key: "Leisure_Rewards"
                currency: "Gems"
                rewards: []
                restart_type: "None"
                """,
            ["Configs/broken/store_items"] = """
                ---
                key: "Card_1"
                item_type: "Gift"
                category: "Gems"
                view_order: 1
                ---
                key: "Card_2"
                item_type: "IapPurchase"
                category: "Gems"
                currency_purchase_key: "Gems_1"
                view_order: 2
                ---
                key: "Card_3"
                item_type: "CurrencyPurchase"
                category: "Gems"
                view_order: 3
                """,
            ["Configs/broken/store_currency_items"] = """
                ---
                key: "Pack_1"
                price_currency: "Gems"
                reward_currency: "Bucks"
                reward: "1"
                ---
                key: "Pack_2"
                price: 5
                reward_currency: "Bucks"
                reward: "1"
                """,
            ["Configs/broken/special_orders_rewards"] = """
                ---
                key: "Kits"
                target_level: 0
                """,
            ["Configs/broken/time_rewards"] = """
                ---
                key: "Income_1"
                max_reward_timer_hour: 8
                ---
                key: "Income_2"
                reward_type: "Item"
                max_reward_timer_hour: 8
                is_random: true
                target_level: 12
                weight_modifier: 1
                ---
                key: "Income_3"
                currency_key: "Gems"
                max_reward_timer_hour: 8
                is_random: true
                weight_modifier: 1
                """,
        });

        Assert.Equal(
            """
            content/Configs/broken/achievements.txt(1): Missing required property 'value' in 'AchievementDef'
            content/Configs/broken/achievements.txt(4): Unknown property 'valu' in 'AchievementDef'
            content/Configs/broken/campaigns.txt(4): 'scenes/Campaigns/Dessert' is none of the scenes (did you mean 'scenes/Campaigns/Desert'?)
            content/Configs/broken/main_tabs.txt(3): 'Tutorial_25_Burst_complete' is nothing that this formula can read (did you mean 'Tutorial_25_Burst_completed'?)
            content/Configs/broken/quests.txt(1): The quest 'Leisure' has no goal
            content/Configs/broken/reward_passes.txt(1): The row of rewards 'Leisure_Rewards' has no reward
            content/Configs/broken/special_orders_rewards.txt(1): The reward 'Kits' needs a target_level above 0
            content/Configs/broken/squad_slots.txt(3): 'Buck' is no CurrencyDef (did you mean 'Bucks'?)
            content/Configs/broken/squad_slots.txt(5): 'John' is no HeroDef
            content/Configs/broken/stats.txt(4): 'rarity_mul' is nothing that this formula can read (did you mean 'rarity_mult'?)
            content/Configs/broken/store_currency_items.txt(1): 'Pack_1' has a price_currency but no price
            content/Configs/broken/store_currency_items.txt(6): 'Pack_2' has a price but no price_currency
            content/Configs/broken/store_items.txt(1): The card 'Card_1' gives something away, so it needs a store_gift_key
            content/Configs/broken/store_items.txt(12): The card 'Card_3' sells nothing without a currency_purchase_key
            content/Configs/broken/store_items.txt(6): The card 'Card_2' sells for money, so it needs an iap_purchase_key
            content/Configs/broken/time_rewards.txt(1): The income 'Income_1' needs a currency_key
            content/Configs/broken/time_rewards.txt(11): The income 'Income_3' comes by luck, so it needs a target_level and a weight_modifier
            content/Configs/broken/time_rewards.txt(4): The income 'Income_2' brings items, so it needs an item_rarity
            """,
            string.Join('\n', faults.Where(fault => fault.StartsWith("content/Configs/broken"))));
    }

    [Fact]
    public void Tables_keep_the_rules_between_them()
    {
        var tables = new GameDef(Files([]));
        // Equipment finds the heroes whom it boosts by the name of their type of weapon.
        AuthoredRows.CheckAll("heroes", tables.Heroes.Items, hero =>
        {
            // Parse throws when the key names no WeaponType, and CheckAll turns that into a fault
            // of this hero. The comparison after it asks for exactly one slot of each SlotType: a
            // missing one and a doubled one both fail.
            var weaponType = Enum.Parse<WeaponType>(hero.weaponKey);
            Assert.Equal(Enum.GetValues<SlotType>(), tables.EquippedSlots.Items.Where(slot => slot.weaponType == weaponType).Select(slot => slot.slotType).Order());
        });
        // One such row is enough; the others may be of any type.
        Assert.Contains(tables.Stats.Items, stat => stat.statType == StatTypes.Item);

        // A missing recipe would make the next tier free.
        var firstTier = tables.Heroes.Items.Min(hero => hero.initialTier);
        // The second argument of Range is a count, so the last tier expected is one below
        // MAX_TIER. If heroes began at tier 1 and MAX_TIER were 4, the recipes would have to be 1,
        // 2 and 3, in that order in the table and without repeats.
        Assert.Equal(Enumerable.Range(firstTier, CoreConstants.Heroes.MAX_TIER - firstTier), tables.Receipts.Items.Select(receipt => receipt.tier));

        // A squad slot outside the team could never get a hero.
        Assert.Equal(tables.SquadSlots.Items.Select(slot => slot.key), tables.Teams.Get(CoreConstants.Teams.CAMPAIGN_TEAM).squadSlots);
    }

    [Fact]
    public void Every_card_of_the_store_has_something_to_sell()
    {
        var tables = new GameDef(Files([]));
        // CheckAll catches the failure of each card and goes on, so one run names every card at
        // fault.
        AuthoredRows.CheckAll("store_items", tables.StoreItems.Items, card =>
        {
            // A gift points to its content through storeGiftKey, every other type through
            // currencyPurchaseKey.
            Assert.True(card.itemType == StoreItemType.Gift ? card.storeGiftKey != null : card.currencyPurchaseKey != null, "has nothing to sell");
            // The price of what is sold for money is looked up under the key of the card.
            Assert.Equal(card.itemType == StoreItemType.IapPurchase ? card.key : null, card.iapPurchaseKey);
            // The first assertion has already made sure that currencyPurchaseKey is set for this
            // type. A card paid for in the game needs a row that says which currency it costs; a
            // card sold for money is not held to that.
            if (card.itemType == StoreItemType.CurrencyPurchase)
                Assert.NotNull(tables.StoreCurrencyItems.Get(card.currencyPurchaseKey!).priceCurrency);
        });
    }

    [Fact]
    public void The_quests_of_a_row_of_rewards_fill_it()
    {
        var tables = new GameDef(Files([]));
        // A row that begins anew takes its currency with it, so no two rows may share one.
        Assert.Distinct(tables.RewardsPasses.Items.Select(pass => pass.currency));
        AuthoredRows.CheckAll("reward_passes", tables.RewardsPasses.Items, pass =>
        {
            // Single throws unless a quest has exactly one drop, which CheckAll reports under the
            // pass. Drops that are not currencies fall out at OfType, so they add nothing to the
            // sum below.
            var drops = tables.Quests.Items.Where(quest => quest.passKey == pass.key).Select(quest => quest.drops.Single()).OfType<CurrencyDropDef>().ToArray();
            Assert.All(drops, drop => Assert.Equal(pass.currency, drop.currency));
            // The last reward stands for the whole row, so rewards must be in rising order of
            // progress and there must be at least one. Quests paying 30, 30 and 40 fill a row that
            // ends at 100, but not one that ends at 120. The sum may be higher than needed.
            Assert.True(drops.Sum(drop => drop.amount!.Value.Value.ToDoubleUnsafe()) >= pass.rewards[^1].progress.ToDoubleUnsafe(), "has more progress than its quests pay for");
        });
    }

    IEnumerable<string> FindFaults(Dictionary<string, string> more) => TableCheck.FindFaults(Files(more));

    // The game's own tables, with some more files beside them.
    FuncEnumerableCache<TextAsset> Files(Dictionary<string, string> more)
    {
        // Everything under the label is loaded up front, so the cache below only looks things up.
        var files = assets.Addresses(Label).ToDictionary(path => path, path => assets.Load<TextAsset>(path));
        // Add throws on a path that exists, so an extra file can join the real tables but never
        // replace one.
        foreach (var (path, text) in more)
            files.Add(path, new TextAsset(Encoding.UTF8.GetBytes(text)));
        // Paths are listed from the same dictionary that serves the files, so each listed path can
        // be read.
        return new FuncEnumerableCache<TextAsset>(path => files[path], () => files.Keys);
    }
}
