/*
 * Breaks one content file, restarts the game and checks that play goes on with few errors or none.
 * The theory damages a row or a prefab and then plays a battle; the other test takes the bosses
 * away and lets a day go by.
 */
using Game.Domain.Definitions;
using Game.Domain.MainTabs;
using Game.ECS.Components.Units;
using Game.UI.Flows.Hub;
using Velmora;

namespace Game.Tests.Robustness;

/// What a fault in one authored file costs: that one thing, and a line or two of the log.
public sealed class FaultyContentTests : IDisposable
{
    const string SpecialOrders = "Configs/main/special_orders.txt";

    readonly WholeGame game = new(preset: "middle");

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("Configs/main/skills.txt", "key: \"ThrowGrenade\"", 2)]
    [InlineData("Configs/main/projectiles.txt", "key: \"Light_Bullet\"", 2)]
    [InlineData("Configs/main/units.txt", "key: \"Desert_1_Unit_1\"", 5)]
    [InlineData("prefabs/Effects/Muzzles/Casing.prefab.xml", "</Prefab>", 1)]
    public void A_battle_goes_on_and_the_log_stays_short(string file, string text, int lines)
    {
        // The last character goes together with the line break: key: "ThrowGrenade" loses its
        // closing quote and runs into the next line, and </Prefab> loses its bracket.
        game.ChangeContent(file, text + "\n", text[..^1]);
        game.Restart();
        game.EnterMission("Mission_1_6");
        game.Run(15);
        Assert.Equal(SceneType.Location, game.Scene);
        Assert.True(game.World.Filter.With<UnitComponent>().Build().Count > 1);
        // The first error has to name the file, here without what follows its first dot.
        Assert.Contains(file.Split('.')[0], game.Errors[0]);
        Assert.True(game.Errors.Count <= lines, string.Join('\n', game.Errors));
        Assert.DoesNotContain(game.Errors, static error => error.StartsWith("WarmUpSystem"));
    }

    [Fact]
    public void Without_any_boss_the_day_passes_quietly()
    {
        game.ChangeContent(SpecialOrders, "\nboss_key", "\nbos_key");
        game.Restart();
        // Errors from reading the faulty table are dropped, so the final check counts those of the
        // new day and the tab.
        game.Errors.Clear();
        game.Sleep(hours: 25);
        game.World.InitiateFlow(new SwitchTabFlow("SpecialOrders"));
        game.Run(2);
        Assert.Equal("SpecialOrders", game.Get<MainTabsModel>().SelectedTab!.Key);
        Assert.Empty(game.Errors);
    }
}
