/*
 * Spoils one piece of text in a content file, restarts the game, and checks that the rest can
 * still be played and that the log names the file without being flooded. Each test changes the
 * content first and then restarts, because the errors it looks at are those of the new start. What
 * is done next differs: a battle, a new day, or just a look at the hub or the log.
 */
using Engine.Hosting;
using Game.Domain.MainTabs;
using Game.UI.Flows.Hub;
using Velmora;

namespace Game.Tests.Robustness;

/// <summary>What a fault in one authored file costs: that one thing, and a few lines of the log.</summary>
public sealed class FaultyContentTests : IDisposable
{
    readonly WholeGame game = new(preset: "middle");

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("Configs/main/skills.txt", "\nkey: \"ThrowGrenade\"", "\nkey: 1", 2)]
    [InlineData("Configs/main/projectiles.txt", "\nkey: \"Light_Bullet\"", "\nkey: 1", 2)]
    [InlineData("Configs/main/weapons.txt", "\nkey: \"Unit_Rifle\"", "\nkey: 1", 2)]
    [InlineData("Configs/main/units.txt", "\nkey: \"Desert_1_Unit_1\"", "\nkey: 1", 3)]
    [InlineData("prefabs/Units/Trooper.prefab.xml", "</Prefab>", "", 3)]
    [InlineData("prefabs/Effects/Muzzles/Casing.prefab.xml", "</Prefab>", "", 1)]
    public void A_battle_can_still_be_won_and_the_log_stays_short(string file, string text, string replacement, int lines)
    {
        game.ChangeContent(file, text, replacement);
        game.Restart();
        game.SkipIntroductions();
        game.EnterMission("Mission_1_1");
        // Some real fighting first, so that the spoilt skill, weapon or prefab has a chance to be
        // asked for before the enemies are felled.
        game.Run(10);
        game.RunUntil(() => game.Sees("leave"), seconds: 90, beforeEachFrame: () => game.FellEnemies());
        // Cut at the first dot, so "prefabs/Units/Trooper.prefab.xml" is looked for as
        // "prefabs/Units/Trooper".
        Assert.Contains(file.Split('.')[0], game.Errors[0]);
        // A line that is repeated counts once, but the number of different lines has to match
        // exactly.
        Assert.Equal(lines, game.Errors.Distinct().Count());
        Assert.DoesNotContain(game.Errors, static error => error.StartsWith("WarmUpSystem"));
    }

    [Theory]
    [InlineData("Configs/main/special_orders.txt", "\nboss_key:", "\nboss:")]
    [InlineData("Configs/main/units.txt", "\nkey: \"Desert_1_Helicopter_Common\"", "\nkey: 1")]
    public void A_day_without_a_boss_passes_quietly(string file, string text, string replacement)
    {
        game.ChangeContent(file, text, replacement);
        game.Restart();
        Assert.Contains(file.Split('.')[0], game.Errors[0]);
        // The fault has been reported by now, so whatever is logged from here on belongs to the
        // new day.
        game.Errors.Clear();
        // More than a whole day, so the date changes whatever the hour was.
        game.Sleep(hours: 25);
        game.World.InitiateFlow(new SwitchTabFlow("SpecialOrders"));
        game.Run(2);
        Assert.Equal("SpecialOrders", game.Get<MainTabsModel>().SelectedTab!.Key);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void An_unknown_column_costs_no_row_and_the_log_says_once_what_it_holds_up()
    {
        List<string> warnings = [];
        Log.Written += Hear;
        game.ChangeContent("Configs/main/quests.txt", "\npass_key:", "\nnote: 1\npass_key:");
        game.Restart();
        Log.Written -= Hear;
        // The whole list is compared, so a second warning of any kind would fail as well.
        Assert.Equal(["content/Configs/main/quests.txt: until 'note' is mended, no chapter ends and nothing is removed from the saved game"], warnings);
        Assert.All(game.Errors, static error => Assert.EndsWith("Unknown property 'note' in 'QuestDef'", error));

        void Hear(LogEntry line)
        {
            if (line.Level == LogLevel.Warning)
                warnings.Add(line.Message);
        }
    }

    [Fact]
    public void A_hub_without_its_usual_tab_shows_another_one()
    {
        // The misspelt property leaves the tab without its key, so the hub has to select something
        // else.
        game.ChangeContent("Configs/main/main_tabs.txt", "key: \"Map\"", "kye: \"Map\"");
        game.Restart();
        game.EnterHub();
        game.RunUntil(() => game.Get<MainTabsModel>().SelectedTab != null);
        Assert.Null(game.Boot.Failure);
    }
}
