/*
 * Checks what survives kills, faulty content, damaged save files and saves that cannot be written.
 * The tests change the player's progress, often through Earn, then disturb the save folder or the
 * content and start the game again. They compare balances, collections or the raw bytes of the
 * main file and its backup, or look at what the player is told.
 */
using Game.Domain;
using Game.Domain.Currencies;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Game.Domain.Equipment;
using Velmora;
using Velmora.GameProperties;
using Velmora.Modules.Time;
using Velmora.Numerics;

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
        // Nobody asks for a save here; these three seconds are all the game gets before it is
        // killed.
        game.Run(3);
        game.RestartAfterKill();
        Assert.Equal(expected, Bucks);

        game.EnterMission("Mission_1_1");
        // The bytes are taken once the mission has been entered, so a save on the way in does not
        // count. Six seconds of battle must then leave the file as it is.
        var saved = File.ReadAllBytes(MainFile);
        game.Run(6);
        Assert.Equal(saved, File.ReadAllBytes(MainFile));
    }

    [Theory]
    [InlineData("stats", "Defence")]
    [InlineData("heroes", "Hero_Lolly_Quin")]
    [InlineData("equipped_slots", null)]
    [InlineData("skills", null)]
    public void A_faulty_row_costs_nothing_that_is_saved(string table, string? row)
    {
        // Filling the slots gives the save something to lose, and a filled slot is needed below
        // when no row is named.
        foreach (var slot in game.Get<EquippedSlotsModel>().Values)
            game.Execute(new FastEquipItemSetCommand(slot.Key));
        game.Run(1);
        var owned = Owned();

        // A null row stands for one that is found at run time: the first skill of the table, or
        // the first slot that holds something.
        row ??= table == "skills" ? game.Get<GameDef>().Skills.Items[0].key : game.Get<EquippedSlotsModel>().Values.First(slot => !slot.IsEmpty).Key;
        game.ChangeContent($"Configs/main/{table}.txt", $"\nkey: \"{row}\"", $"\nkey: \"{row}\" # note");
        game.Restart();
        // The second start reads what the first one left behind, so a loss that the first start
        // wrote into the save would show after the content is mended.
        game.Restart();
        Assert.Contains(game.Errors, error => error.StartsWith($"Configs/main/{table}("));

        game.MendContent();
        game.Restart();
        Assert.Equal(owned, Owned());

        // Turns the saved collections into one text, so that a single comparison covers them all
        // and a failure shows where they differ.
        string Owned()
        {
            var data = game.Get<GameData>();
            return string.Join('\n', data.ReceivedItems, data.Teams, data.SquadSlots, data.WishListSlots, data.Summons, data.Abilities);
        }
    }

    [Theory]
    [InlineData(false, "CORE_SAVE_LOST_LatestProgress", SceneType.Hub)]
    [InlineData(true, "CORE_SAVE_LOST_Everything", SceneType.Location)]
    public void The_player_is_told_what_a_damaged_save_has_cost(bool isBackupDamaged, string sentence, SceneType scene)
    {
        // With the main file spoilt the game goes on from the backup and opens in the hub. With
        // both spoilt it begins anew, and that is in a battle.
        game.Relaunch(_ =>
        {
            File.WriteAllText(MainFile, "?");
            if (isBackupDamaged)
                File.WriteAllText(BackupFile, "?");
        });
        game.RunUntil(() => game.Sees("Go on"));
        Assert.True(game.Reads(sentence));
        game.Tap("Go on");
        game.Arrive();
        Assert.Equal(scene, game.Scene);
    }

    [Fact]
    public void A_start_that_fails_leaves_the_backup_alone()
    {
        // The start below breaks off because of the scene, and must not have replaced the backup
        // by then. Once the content is mended a start does replace it, which shows that the
        // comparison can tell the difference.
        var backup = File.ReadAllBytes(BackupFile);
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
    public void Records_without_a_key_and_a_clock_beyond_the_calendar_do_not_keep_the_game_from_starting()
    {
        var data = game.Get<GameData>();
        using (game.Get<IUserDataService>().Root.BeginTransactionScope("Spoil"))
        {
            // These keys belong to nothing in the content. The records are made inside a
            // transaction, straight in the data and past the commands.
            data.Heroes.Lookup.Create("nobody");
            data.Skills.Lookup.Create("nothing");
            data.Abilities.Lookup.Create("nothing");
            data.AliveUnits.Lookup.Create("nobody");
            data.ReceivedItems.ReceivedItemsByGuid.Create("nothing");
        }
        game.Execute(new SetFloatGamePropertyCommand(TimeGameProperties.DaysOffset, 1e30f));
        game.Restart();
        Assert.Equal(SceneType.Hub, game.Scene);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_save_that_fails_is_told_once_and_the_question_at_the_door_does_not_say_saved()
    {
        // A folder that bears the name of the temporary file keeps the save from being written. It
        // must be empty when it is deleted below, since Delete does not remove a folder with
        // contents.
        var obstacle = Directory.CreateDirectory(Path.Combine(game.SaveFolder, "ud_data.tmp"));
        Earn();
        game.RunUntil(() => game.Reads(CoreConstants.AlertNotifications.SAVE_FAILED), seconds: 4);
        // The first alert needs time to go away. After that another change fails to be saved as
        // well, and no second alert may appear.
        game.Run(6);
        Earn();
        game.Run(3);
        Assert.False(game.Reads(CoreConstants.AlertNotifications.SAVE_FAILED));

        game.Back();
        game.RunUntil(() => game.Reads("ALERT_MESSAGE_QUIT_UNSAVED"));
        game.Tap("No");
        game.Run(1);
        // With the obstacle gone a save can succeed, so the same way out now asks the ordinary
        // question.
        obstacle.Delete();
        game.Back();
        game.RunUntil(() => game.Reads("ALERT_MESSAGE_QUIT_GAME"));
    }

    /// <summary>
    /// Makes a change worth saving and returns the balance after it, for comparison with what a
    /// later start finds.
    /// </summary>
    BigDouble Earn()
    {
        game.Execute(new AddCheatCurrencyCommand("Bucks", 70));
        return Bucks;
    }
}
