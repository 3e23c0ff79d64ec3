/*
 * Checks that progress survives kills, faulty rows in the content, damaged save files and writes
 * that fail. A test typically notes the state, breaks something, starts the game again and
 * compares, often once more after MendContent. Spoil breaks a row of the content, Damage a save
 * file, and ComeTo puts the player in front of a mission. RestartAfterKill stands for a power cut,
 * after which only what was already written counts. The tests begin with a game of their own from
 * the "middle" preset.
 */
using Engine.Assets;
using Game.Domain;
using Game.Domain.Abilities;
using Game.Domain.Campaigns;
using Game.Domain.Currencies;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Game.Domain.Equipment;
using Game.Domain.Locations;
using Game.Domain.Skills;
using Velmora;
using Velmora.GameProperties;
using Velmora.Modules.Time;
using Velmora.Numerics;
using Velmora.UserData;

namespace Game.Tests.Robustness;

public sealed class ProgressTests : IDisposable
{
    readonly WholeGame game = new(preset: "middle");

    BigDouble Bucks => game.Balance("Bucks");

    string MainFile => Path.Combine(game.SaveFolder, "ud_data.dat");

    string BackupFile => Path.Combine(game.SaveFolder, "ud_data.bak");

    public void Dispose() => game.Dispose();

    [Fact]
    public void What_changes_in_the_hub_is_saved_within_seconds_and_a_battle_is_not_held_up()
    {
        var expected = Earn();
        // Three seconds is all the hub gets to save, since the kill that follows gives no other
        // chance to write.
        game.Run(3);
        game.RestartAfterKill();
        Assert.Equal(expected, Bucks);

        game.EnterMission("Mission_1_1");
        // Read after the battle has begun, so that a save made on entering does not count. The six
        // seconds are twice what the hub was given above.
        var saved = File.ReadAllBytes(MainFile);
        game.Run(6);
        Assert.Equal(saved, File.ReadAllBytes(MainFile));
    }

    [Fact]
    public void An_ability_that_an_update_gives_to_another_skill_leaves_the_old_one()
    {
        const string Ability = "BiggerPockets";
        game.ChangeContent("Configs/main/abilities.txt", "skill_key: \"BiggerPockets\"", "skill_key: \"UpTheSleeve\"");
        game.Restart();
        // The ability holds the guid of its skill, and that must have followed the changed row.
        var skill = game.Get<SkillsModel>().GetByGuid(Assert.Single(game.Get<AbilitiesModel>().Values, ability => ability.Key == Ability).SkillGuid);
        Assert.Equal("UpTheSleeve", skill.Key);
    }

    [Theory]
    [InlineData("stats", "Defence")]
    [InlineData("heroes", "Hero_Lolly_Quin")]
    [InlineData("equipped_slots", null)]
    [InlineData("skills", null)]
    [InlineData("squad_slots", "Slot_1")]
    public void A_faulty_row_costs_nothing_that_is_saved(string table, string? row)
    {
        // Fills the slots, so that there is an equipped one to spoil and something to lose.
        foreach (var slot in game.Get<EquippedSlotsModel>().Values)
            game.Execute(new FastEquipItemSetCommand(slot.Key));
        game.Run(1);
        var owned = Owned();

        // Without a given row this takes the first skill of the definitions or the first filled
        // slot. It has to be chosen before the fault, while the row is still there to be found.
        row ??= table == "skills" ? game.Get<GameDef>().Skills.Items[0].key : game.Get<EquippedSlotsModel>().Values.First(slot => !slot.IsEmpty).Key;
        Spoil(table, row);
        // The second start reads what the game saved while the row was missing, and a loss would
        // show there.
        game.Restart();
        game.Restart();
        Assert.Contains(game.Errors, error => error.StartsWith($"content/Configs/main/{table}.txt("));

        game.MendContent();
        game.Restart();
        Assert.Equal(owned, Owned());

        string Owned()
        {
            // The models are compared as one text, so a difference in any of them fails the test.
            var data = game.Get<GameData>();
            return string.Join('\n', data.ReceivedItems, data.Teams, data.SquadSlots, data.WishListSlots, data.Summons, data.Abilities);
        }
    }

    [Theory]
    [InlineData("Mission_3_5", "campaigns", "Hill")]
    [InlineData("Mission_3_5", "locations", null)]
    [InlineData("Mission_1_15", "locations", null)]
    [InlineData("Mission_1_15", "campaigns", "Desert")]
    [InlineData(null, "locations", null)] // the last one
    public void A_faulty_row_does_not_cost_the_player_their_place_on_the_road(string? mission, string table, string? row)
    {
        // Null stands for the last mission, whichever that is in the content. Where the row is
        // null too, the mission's own row is spoiled.
        mission ??= game.LastMission.Key;
        ComeTo(mission);
        var place = Place();
        Spoil(table, row ?? mission);
        game.Restart();
        game.Run(5);
        Assert.True(HubScreens.IsHubFree && !game.Reads("ROAD_FREE"));

        game.MendContent();
        game.Restart();
        game.Run(5);
        Assert.Equal(place, Place());

        string Place()
        {
            var data = game.Get<GameData>();
            var victories = string.Join(' ', data.Locations.Lookup.Select(static place => place.Completed));
            return string.Join('\n', data.CurrentCampaign, data.CurrentMapCampaign, data.CampaignChapters, victories, data.Tutorials, data.MainTabs);
        }
    }

    [Fact]
    public void While_a_row_is_left_out_victories_count_and_the_next_chapter_waits()
    {
        ComeTo("Mission_1_15");
        Spoil("stats", "Defence");
        game.Restart();
        game.EnterMission("Mission_1_15");
        game.WinBattle();
        game.Tap("leave");
        game.RunUntil(() => game.Scene == SceneType.Hub && HubScreens.IsHubFree);
        game.Run(5);
        Assert.True(HubScreens.IsHubFree && game.Get<LocationsModel>().Get("Mission_1_15").IsCompletedAtMap);
        // The victory counts, but the chapter stays. A missing stat, which is no part of the road,
        // is enough to hold the next chapter back until the content is mended.
        Assert.Equal("Desert", game.Get<CampaignsModel>().Current!.Key);

        game.MendContent();
        game.Restart();
        game.RunUntil(() => game.Reads("CHAPTER_NAME_Harbour"));
    }

    [Fact]
    public void The_end_of_the_road_is_quiet_for_whoever_has_left_a_mission_behind()
    {
        var last = game.LastMission.Key;
        ComeTo(last);
        var root = game.Get<IUserDataService>().Root;
        // Leaves a mission without a victory behind the player, as if it had been added after they
        // had passed.
        using (root.BeginTransactionScope("Add a mission"))
            game.Get<GameData>().Locations.Get("Mission_3_9").Completed.Value = 0;
        game.Execute(new CompleteLocationCommand(last));
        game.EnterHub();
        game.Run(10);
        // Ten seconds have let the last victory settle. If the version then stays the same,
        // nothing keeps writing to the user data.
        var version = root.TransactionVersion;
        game.Run(3);
        Assert.Equal(version, root.TransactionVersion);
    }

    [Fact]
    public void A_new_game_begins_with_faulty_rows_too_and_misses_nothing_when_they_are_mended()
    {
        Spoil("campaigns", "Desert");
        // With the save folder gone, the next start has nothing to load and must begin a new game.
        game.Relaunch(_ => Directory.Delete(game.SaveFolder, recursive: true));
        game.Arrive();
        Assert.Equal("Mission_1_1", game.Location.Key);
        game.WinBattle();
        game.Tap("leave");
        game.RunUntil(() => game.Scene == SceneType.Hub);

        game.MendContent();
        game.Restart();
        // The victory won while "Desert" was faulty still counts, so the road goes on with the
        // second mission.
        Assert.Equal("Mission_1_2", game.Get<CampaignsModel>().Current!.Current!.Key);
    }

    // "?" can't be read at all, "~" has one wrong bit.
    [Theory]
    [InlineData("?", "", "CORE_SAVE_LOST_LatestProgress", SceneType.Hub)]
    [InlineData("?", "?", "CORE_SAVE_LOST_Everything", SceneType.Location)]
    [InlineData("~", "~", "CORE_SAVE_LOST_Parts", SceneType.Hub)]
    public void The_player_is_told_what_a_damaged_save_has_cost(string main, string backup, string sentence, SceneType scene)
    {
        game.Relaunch(_ =>
        {
            Damage(MainFile, main);
            Damage(BackupFile, backup);
        });
        game.RunUntil(() => game.Sees("Go on"));
        Assert.True(game.Reads(sentence));
        game.Tap("Go on");
        game.Arrive();
        // With nothing left to load, a new game begins in its first battle, and so the scene is
        // Location and not the hub.
        Assert.Equal(scene, game.Scene);
    }

    [Fact]
    public void A_start_that_fails_leaves_the_backup_alone()
    {
        var backup = File.ReadAllBytes(BackupFile);
        // Makes the current save differ from the backup, so that a renewed backup can be told from
        // the old one at the end.
        Earn();
        game.ChangeContent("scenes/Campaigns/Desert.xml");
        game.Relaunch();
        game.Tap("Quit");
        Assert.Equal(backup, File.ReadAllBytes(BackupFile));

        game.MendContent();
        game.Restart();
        Assert.NotEqual(backup, File.ReadAllBytes(BackupFile));
    }

    [Fact]
    public void A_damaged_save_is_taken_for_a_whole_one_only_when_a_start_has_worked_with_it()
    {
        game.ChangeContent("scenes/Campaigns/Desert.xml");
        // Both files are damaged alike, so that no whole copy can take the place of the other.
        game.Relaunch(_ =>
        {
            Damage(MainFile, "~");
            Damage(BackupFile, "~");
        });
        var damaged = File.ReadAllBytes(MainFile);
        game.Tap("Go on");
        // Going on with the damaged save is not enough. The start fails after that, and the file
        // has to stay as it was.
        game.Tap("Quit");
        game.RunUntil(() => game.Host.Lifecycle.IsQuitRequested);
        game.MendContent();
        // Compared within the callback, before the new start can write to the file.
        game.Relaunch(_ => Assert.Equal(damaged, File.ReadAllBytes(MainFile)));

        game.Tap("Go on");
        game.Arrive();
        // The kill leaves no time to save, so Loss can be None only if a whole save was on the
        // disk already.
        game.RestartAfterKill();
        Assert.Equal(SaveLoss.None, game.Get<IUserDataService>().Loss);
    }

    [Fact]
    public void Records_without_a_key_and_a_clock_beyond_the_calendar_do_not_keep_the_game_from_starting()
    {
        var data = game.Get<GameData>();
        using (game.Get<IUserDataService>().Root.BeginTransactionScope("Spoil"))
        {
            // These records get an id in the lookup, but no Key is set in them.
            data.Heroes.Lookup.Create("nobody");
            data.Skills.Lookup.Create("nothing");
            data.Abilities.Lookup.Create("nothing");
            data.AliveUnits.Lookup.Create("nobody");
            // This one has the key of an existing ability and is given no skill.
            data.Abilities.Lookup.Create("of no skill").Key.Value = data.Abilities.Lookup.First().Key.Value;
            // Fetched before the empty item is created below, so it is one the player owns that
            // loses its rarity.
            var item = data.ReceivedItems.ReceivedItemsByGuid.First();
            item.Stats.Lookup.Create("nothing");
            item.Rarity.Value = item.Stats.Lookup.First().Rarity.Value = null!;
            data.ReceivedItems.ReceivedItemsByGuid.Create("nothing");
        }
        // So many days lead far beyond the year 9999, where DateTime ends.
        game.Execute(new SetFloatGamePropertyCommand(TimeGameProperties.DaysOffset, 1e30f));
        game.Restart();
        Assert.Equal(SceneType.Hub, game.Scene);
        game.Tap("inventory");
        game.Run(2);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_save_that_fails_is_told_each_minute_and_the_question_at_the_door_does_not_say_saved()
    {
        // A folder with the name of the temporary file stands in the way, so saving fails until it
        // is removed.
        var obstacle = Directory.CreateDirectory(Path.Combine(game.SaveFolder, "ud_data.tmp"));
        Earn();
        game.RunUntil(() => game.Reads(CoreConstants.AlertNotifications.SAVE_FAILED), seconds: 4);
        game.Run(6);
        // This change can't be saved either, but it comes only seconds after the first warning, so
        // the next one has to wait for its minute.
        Earn();
        game.Run(3);
        Assert.False(game.Reads(CoreConstants.AlertNotifications.SAVE_FAILED));
        game.RunUntil(() => game.Reads(CoreConstants.AlertNotifications.SAVE_FAILED), seconds: 60);

        game.Back();
        game.RunUntil(() => game.Reads("ALERT_MESSAGE_QUIT_UNSAVED"));
        game.Tap("No");
        game.Run(1);
        // Delete without an argument removes only an empty folder, which this one still is.
        obstacle.Delete();
        game.Back();
        game.RunUntil(() => game.Reads("ALERT_MESSAGE_QUIT_GAME"));
    }

    /// <summary>
    /// For "~" the lowest bit of the last byte is flipped, so 0x41 becomes 0x40, and a second call
    /// would undo the first. The file must not be empty then. An empty text for how leaves the file
    /// alone, which gives the case with a good backup.
    /// </summary>
    static void Damage(string file, string how)
    {
        if (how == "?")
            File.WriteAllText(file, "?");
        if (how != "~")
            return;
        var bytes = File.ReadAllBytes(file);
        bytes[^1] ^= 1;
        File.WriteAllBytes(file, bytes);
    }

    // In whichever of the table's files the row stands.
    void Spoil(string table, string row)
    {
        // Begins with the line break, so that fields whose names merely end in key, such as
        // skill_key, do not match.
        var key = $"\nkey: \"{row}\"";
        var assets = game.Host.Assets;
        // First throws when no file has the row, so a misspelt row can't go unnoticed. Addresses
        // lack the extension, which is added below.
        var file = assets.Addresses("Configs").First(address => address.StartsWith($"Configs/main/{table}") && assets.Load<TextAsset>(address).Text.Contains(key));
        game.ChangeContent($"{file}.txt", key, $"{key} # note");
    }

    // Wins everything before the mission, and lets the hero stand in front of it on the map.
    void ComeTo(string mission)
    {
        // The cheat command is given no mission of its own and goes by this property, so it has to
        // be set first.
        game.Execute(new SetIntGamePropertyCommand(GameProperties.Ints.JumpMissionNumber, game.Get<LocationsModel>().Get(mission).LevelNumber));
        game.Execute(new JumpToMissionCheatCommand());
        var campaigns = game.Get<CampaignsModel>();
        // Current may be null or another mission while the map catches up. Until "start" is in
        // sight, whatever covers the hub is dismissed with Back before each frame.
        game.RunUntil(() => campaigns.Current!.Current is { IsEncountered: true } next && next.Key == mission && game.Sees("start"), beforeEachFrame: () =>
        {
            if (!HubScreens.IsHubFree)
                game.Back();
        });
        game.Run(2);
    }

    /// <summary>
    /// Returns the balance after the 70 Bucks were added, for use as the expected value.
    /// </summary>
    BigDouble Earn()
    {
        game.Execute(new AddCheatCurrencyCommand("Bucks", 70));
        return Bucks;
    }
}
