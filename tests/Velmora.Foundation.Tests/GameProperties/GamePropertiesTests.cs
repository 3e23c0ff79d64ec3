/*
 * Checks named game properties end to end in a started application: commands change them,
 * GamePropertiesModel reads them back, and formulas and the debug console see them by name.
 * Auto-synced properties are computed by a delegate and take their new values when
 * SyncGamePropertiesCommand runs. The model is fetched once in the constructor, so a test that
 * starts the application again has to fetch it anew.
 */
using Velmora.Cheats;
using Velmora.ExpressionParser;
using Velmora.GameProperties;
using Velmora.Numerics;

namespace Velmora.Foundation.Tests.GameProperties;

public sealed class GamePropertiesTests : IDisposable
{
    static readonly IntGamePropertyName Lives = new("lives", 3);
    static readonly BoolGamePropertyName Sound = new("sound", true);

    readonly TestApplication app = new TestApplication().Start();
    readonly GamePropertiesModel properties;

    public GamePropertiesTests() => properties = app.Get<GamePropertiesModel>();

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_property_has_its_default_until_it_is_set_and_is_saved()
    {
        Assert.Equal((3, true), (properties.Get(Lives), properties.Get(Sound)));
        app.Execute(new SetBoolGamePropertyCommand(Sound, false));
        // Incrementing a property that was never set gives 1, not 4: the default of 3 is no
        // starting point for the sum.
        app.Execute(new IncrementGamePropertyIntCommand(Lives, 1));
        Assert.Equal((1, false), (properties.Get(Lives), properties.Get(Sound)));

        app.StartAgain();
        Assert.Equal((1, false), (app.Get<GamePropertiesModel>().Get(Lives), app.Get<GamePropertiesModel>().Get(Sound)));
    }

    [Fact]
    public void A_synced_property_follows_its_value_until_its_lifetime_ends()
    {
        var lifetime = app.Lifetime.CreateNested();
        // is_rich is registered before the wealth it reads, so one sync has to go on until both
        // have settled: 10 coins make wealth 20, and 20 >= 20 makes is_rich true.
        properties.RegisterAutoSyncedProperty(lifetime.Lifetime, "is_rich", () => properties.Get((IntGamePropertyName)"wealth") >= 20);
        properties.RegisterAutoSyncedProperty(lifetime.Lifetime, "wealth", () => app.Game.Coins.Value * 2);
        app.Execute(new EarnCommand(10));
        Assert.False(properties.IsSynced);

        app.Execute(new SyncGamePropertiesCommand());
        Assert.True(properties.IsSynced);
        Assert.True(properties.Get((BoolGamePropertyName)"is_rich"));

        // Once the lifetime is over, wealth is no longer computed: 20 coins would give 40, but the
        // last synced 20 stays.
        lifetime.Dispose();
        app.Execute(new EarnCommand(10));
        app.Execute(new SyncGamePropertiesCommand());
        Assert.Equal(20, properties.Get((IntGamePropertyName)"wealth"));
    }

    [Fact]
    public void Properties_that_chase_each_other_are_an_error()
    {
        // The value is always one more than itself, so no pass can settle it and the sync has to
        // give up.
        properties.RegisterAutoSyncedProperty(app.Lifetime, "hare", () => properties.Get((IntGamePropertyName)"hare") + 1);
        var error = Assert.Throws<InvalidOperationException>(() => app.Execute(new SyncGamePropertiesCommand()));
        Assert.Equal("Failed to sync GameProperties", error.Message);
    }

    [Fact]
    public void Formulas_know_properties_by_their_names()
    {
        app.Execute(new SetBoolGamePropertyCommand("is_rich", true));
        app.Execute(new SetIntGamePropertyCommand("level", 4));
        // An int and a float property may share a name. The int formula reads 4 and the BigDouble
        // formula 2.5, and true counts as 1, which gives 5 and 3.5.
        app.Execute(new SetFloatGamePropertyCommand("level", 2.5f));
        var whole = new FormulaContext<int>(app.Lifetime, app.Get<AppSharedFormulaContext>());
        var broken = new FormulaContext<BigDouble>(app.Lifetime, app.Get<AppSharedNumberFormulaContext>());
        Assert.Equal(5, new FormulaInt("level + is_rich").Calc(whole));
        Assert.Equal(3.5, new FormulaBigDouble("level + is_rich").Calc(broken));

        app.Execute(new SetIntGamePropertyCommand("level", 7));
        Assert.Equal(8, new FormulaInt("level + is_rich").Calc(whole));
    }

    [Fact]
    public void Testers_see_and_change_properties_in_the_debug_console()
    {
        var cheats = app.Get<ICheatGamePropertiesRegistry>();
        cheats.Register(Lives);
        // With null as the last argument, writing to the variable has no effect: it still reads 0
        // after 100 is assigned.
        cheats.Register("coins", () => app.Game.Coins.Value, null);
        var lives = Find("lives");
        lives.Value = 9;
        Assert.Equal((9, 9), (lives.Value, properties.Get(Lives)));
        Find("coins").Value = 100;
        Assert.Equal(0, Find("coins").Value);
    }

    /// <summary>
    /// Single also makes a test fail when two int variables carry the same name.
    /// </summary>
    DebugVariable<int> Find(string name) => app.Console.Variables.OfType<DebugVariable<int>>().Single(variable => variable.Name == name);
}
