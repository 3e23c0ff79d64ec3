/*
 * Guards the form in which a game is saved, because a renamed or moved field would lose what
 * players already have. Fill puts a record into every collection, Describe turns the saved JSON
 * into one line for each top-level field, and the result is compared with Shape before and after a
 * round trip. Smaller tests check how equipment slots are stored and how a capped balance counts
 * what it takes in. Data is filled inside a transaction scope.
 */
using System.Buffers;
using System.Numerics;
using System.Text.Json;
using Game.Domain.Data;
using Velmora.Numerics;
using Velmora.UserData;

namespace Game.Domain.Tests.Data;

public class GameDataTests
{
    /// <summary>What players have on their disks. A new field may be added; nothing here may change its name or place.</summary>
    const string Shape = """
        current_location: null
        target_location: null
        current_campaign: null
        current_map_campaign: null
        free_collects_time_rewards: never
        properties: {ints:{x:{value:0}},booleans:{x:{value:false}},floats:{x:{value:0}}}
        features: {list:{x:{variant:null,times_changed:0}},is_old_user:false}
        user_stats: {sessions_count:0,install_game_version:null,days_count:0,last_update:never,first_open_time:never,impression_count:0,revenue:0,pt_minutes:0,pt_seconds:0,pt_elapsed:0}
        purchases: {list:{x:{purchase_key:null,item_key:null,drops:[],status:null,date:never,price:0,iap_code:null,iap_amount:0,tid:null,fail_message:null}}}
        drops: {list:{x:{drop:[3,none,none,[]],ind:0,src_type:0,src_name:null,src_key:null}}}
        campaigns: {list:{x:{was_introduced:false,completed:0}}}
        currencies: {list:{x:{amount:0,total_collected:0}}}
        heroes: {list:{x:{key:null,tier:0,current_health:0,current_force_field:0,barricade_current_health:0,current_energy:0,views:0,last_viewed:false,is_original_john:false,is_unlocked:false,preview_completed:false,granted_child:0,map_position:[1,2,3],currency_spent_on_fuse:{},currency_spent_on_tier_up:{},body_skin:null,weapon_skin:null}}}
        units: {list:{x:{global_kill_count:0}}}
        locations: {list:{x:{finish_check_requested:false,generated:false,global_kill_count:0,completed:0,defeats:0,level:0,near_segment:0,mid_segment:0,far_segment:0,is_encountered:false,is_victory_shown:false}}}
        alive_units: {list:{x:{key:null,root:null,child_guids:[],is_disposed:false,kill_cam_requested:false}}}
        weapons: {list:{x:{}}}
        projectiles: {list:{x:{}}}
        progress_tracks: {list:{x:{is_traced:false}}}
        skills: {list:{x:{key:null,lvl:0,use_requested:false}}}
        abilities: {list:{x:{key:null,skill_guid:null,cooldown:0,uses:0}}}
        cutscenes: {list:{x:{requested:false}}}
        buffs: {list:{x:{}}}
        alive_buffs: {list:{x:{key:null,stacks:0,is_disposed:false,owner_guid:null,unit_guid:null}}}
        main_tabs: {list:{x:{unlock_shown:false}}}
        teams: {list:{x:{slots:{list:{x:{hero_guid:null,order:0}}}}}}
        receipts: {list:{x:{}}}
        time_rewards: {list:{x:{is_unlocked:false,last_collection_time:never,last_random_drop_check_time:never,random_generated_currency_amount:0,random_generated_items:[]}}}
        shared_items: {list:{x:{}}}
        equipped_slots: {list:{x:{level:0}}}
        received_items: {item_list:{x:{key:null,rarity:null,equipped_slot_key:null,stats:{list:{x:{stat_key:null,rarity:null,sort_order:0,locked_for_delete:false}}}}}}
        summon_items: {list:{x:{drops_count:0}}}
        tutorials: {list:{x:{is_completed:false}}}
        destructibles: {list:{x:{}}}
        squad_slots: {list:{x:{lvl:0,hero_guid:null,currency_spend_on_enhancement:{}}}}
        unit_spawns: {list:{x:{global_spawn_count:0,intro_shown:false}}}
        bursts: {list:{x:{lvl:0}}}
        wish_slots: {list:{x:{hero_guid:null}}}
        store_items: {list:{x:{}}}
        store_currency_items: {list:{x:{purchased_count:0}}}
        store_gifts: {list:{x:{last_collect:never}}}
        quests: {list:{x:{achieved_goals:[],goal_initial_values:{},is_finished:false,is_started:false,last_restart_time:never,is_finished_once:false}}}
        reward_passes: {list:{x:{last_restart:never,granted_rewards:[],completed_times:0}}}
        ad_offers: {list:{x:{}}}
        special_orders: {special_orders:{x:{available_for_selection:false}},last_refreshed_special_orders_time:never}
        summons: {summons:{x:{purchased_count:0,wish_slots:{list:{x:{order:0,hero_guid:null}}}}},drops_count:0}
        endless_towers: {endless_towers:{x:{is_selected:false}},level:0}
        hub_loaded_first_time: false
        ad_achievements: {list:{x:{was_sent:false}}}
        """;

    /// <summary>
    /// Each test case gets its own root, so records created under fixed keys such as x cannot meet
    /// those of another case.
    /// </summary>
    readonly UdRoot<GameData> root = UdRoot.Create(place => new GameData(place));

    [Fact]
    public void A_saved_game_keeps_its_shape_and_is_read_again()
    {
        using (root.BeginTransactionScope("Fill"))
            Fill(root.Value);
        // Three different numbers make the order of the parts visible in the saved text.
        root.Value.Heroes.Get("x").MapPosition.Value = new Vector3(1, 2, 3);
        // Except compares lines as a set, so it finds new or altered lines but neither missing nor
        // reordered ones. It serves the readable message; the full comparison below catches the
        // rest. Describe joins with a bare line feed and a raw string takes the line endings of
        // its source, so the source must be saved with bare line feeds too.
        var changed = Describe(root).Split('\n').Except(Shape.Split('\n')).ToArray();
        Assert.True(changed.Length == 0, $"New fields come last in their record, and in Shape. These lines have changed:\n{string.Join('\n', changed)}");
        Assert.Equal(Shape, Describe(root));

        var document = new ArrayBufferWriter<byte>();
        UdRoot.Serialize(root, document);
        // The saved bytes are read into a new root. A field that is written but not read back
        // would show its default or be missing here.
        Assert.Equal(Shape, Describe(UdRoot.FromMemory(place => new GameData(place), document.WrittenMemory)));
    }

    [Fact]
    public void Slots_for_equipment_can_be_saved_in_sets_and_by_themselves()
    {
        // The same slot record is stored under different names, depending on whether it lies in a
        // set or in a repository of its own.
        Assert.Equal("""{"equipped_slots":{"list":{"x":{"level":0}}}}""", SaveFilled(place => new ItemSetData(place)));
        Assert.Equal("""{"equipped_slots_dict":{"x":{"level":0}}}""", SaveFilled(place => new EquippedSlotsRepoData(place)));
        // Even after Fill this record writes nothing, so it has no saved fields.
        Assert.Equal("{}", SaveFilled(place => new SummonContentData(place)));
    }

    /// <summary>
    /// With a cap of 100, a balance of 90 takes 10 of 30, and 20 takes all 30. A balance of 120,
    /// already above the cap, is not cut down to it and takes nothing.
    /// </summary>
    [Theory]
    [InlineData(90, 30, 100, 10)]
    [InlineData(20, 30, 50, 30)]
    [InlineData(120, 5, 120, 0)]
    public void A_capped_balance_takes_what_there_is_room_for(int balance, int amount, int newBalance, int collected)
    {
        using var _ = root.BeginTransactionScope("Earn");
        var gems = root.Value.Currencies.Lookup.Create("Gems");
        // Writing the balance directly leaves TotalCollected at 0, so the total afterwards is just
        // what AddAmount let in.
        gems.Amount.Value = balance;
        gems.AddAmount(amount, maxAmount: 100);
        Assert.Equal((newBalance, (BigDouble)collected), (gems.Amount.Value, (BigDouble)gems.TotalCollected.Value));
    }

    /// <summary>
    /// The record becomes the root of its own data, so the JSON shows only its own fields and not
    /// its place in a saved game.
    /// </summary>
    static string SaveFilled<T>(Func<UdArgs, T> create) where T : UdObject
    {
        var record = UdRoot.Create(create);
        using (record.BeginTransactionScope("Fill"))
            Fill(record.Value);
        return UdRoot.SerializeToJson(record.Value);
    }

    // Puts one record into every collection, and into the collections of that record.
    static void Fill(UdObject record)
    {
        // MyParent is left out because following it would lead back up to the owner and never end.
        // For the same reason a record type that holds a collection of itself cannot be filled
        // this way. Plain values match neither case below and keep their defaults, which is what
        // Shape records.
        foreach (var property in record.GetType().GetProperties().Where(property => property.Name != nameof(UdObjectBase.MyParent)))
            switch (property.GetValue(record))
            {
                case UdObject child:
                    Fill(child);
                    break;
                case UdBranch collection:
                    // Collections differ in their record type, so Create is found at run time. The
                    // new record is filled in turn, which is how a team gets a slot and an item
                    // gets a stat.
                    Fill(((dynamic)collection).Create("x"));
                    break;
            }
    }

    static string Describe(UdRoot<GameData> game)
    {
        var fields = JsonDocument.Parse(UdRoot.SerializeToJson(game.Value)).RootElement.EnumerateObject();
        // The default date is shortened to never and all quotes are removed to keep Shape
        // readable. The price is that a number and the same number saved as text look alike here.
        return string.Join('\n', fields.Select(field => $"{field.Name}: {field.Value.GetRawText()}"))
            .Replace("0001-01-01T00:00:00.0000000Z", "never")
            .Replace("\"", "");
    }
}
