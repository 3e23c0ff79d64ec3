/*
 * Checks how enemies are built, boosted, grouped and forgotten during a battle on one location
 * whose factors the base class receives. Most tests spawn a unit and compare its model with
 * hand-computed numbers, while others run commands and watch the collections of AliveUnitsModel. A
 * unit passes through three states there: alive, dead but still listed in Values, and returned,
 * when only AllValues keeps it until the cleanup. Errors are part of the result, so tests read
 * Game.Errors as well.
 */
using Engine.Reactive;
using Game.Domain.Boosts;
using Game.Domain.Tests.Locations;
using Game.Domain.Units;
using Velmora;
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;
using Velmora.Numerics;

namespace Game.Domain.Tests.Units;

// Everyone has 100 health, 10 damage and 4 defence in the tables, and three times as much here. A boss counts for 5.
public class UnitTests() : BattleTestBase(LocationRows.Write("Street", """level_power: "3" """, "boss_coef: 5"))
{
    AliveUnitsModel AliveUnits => Game.Get<AliveUnitsModel>();

    /// <summary>
    /// A soldier has 100 * 3 = 300 health and 4 * 3 = 12 defence. A boss takes health and damage
    /// times 5 more, 1500 and 150, but only Giant also multiplies its defence, 12 * 5 = 60.
    /// </summary>
    [Theory]
    [InlineData(Soldier, 300, 30, 12)]
    [InlineData("Gate", 1500, 150, 12)]
    [InlineData("Giant", 1500, 150, 60)]
    public void A_boss_is_many_times_as_strong_as_its_kind_but_a_small_one_has_no_thicker_skin(string kind, int health, int damage, int defence)
    {
        var unit = Spawn(kind);
        Assert.Equal((health, damage, defence), (unit.MaxHealth, unit.Damage, unit.Defence));
        Assert.Equal(unit.MaxHealth, unit.CurrentHealth);
        // The boss factor belongs to the spawned unit; the model of its kind stays at 300.
        Assert.Equal(300, Game.Get<UnitsModel>().Get(kind).MaxHealth);
    }

    /// <summary>
    /// The boost is a share of the damage: 30 * 1.5 = 45, while 30 * (1 - 1.5) = -15 is held at 0.
    /// </summary>
    [Theory]
    [InlineData("0.5", 45)]
    [InlineData("-1.5", 0)]
    public void Enemies_can_lose_all_their_damage_but_no_more(string extra, int damage)
    {
        var soldier = Spawn(Soldier);
        using var buff = Lifetime.Eternal.CreateNested();
        var isOn = new Atom<bool>(true);
        // The boost has two ends: its lifetime and the condition. Only the condition is switched
        // here, so the damage must follow isOn while the registration still stands.
        AliveUnits.RegisterBoost(
            soldier.Guid, buff.Lifetime, DirtyDataParser.Parse<UnitBoostsDef>("{extra_damage: {add: \"" + extra + "\"}}"),
            new FormulaContext<BigDouble>(buff.Lifetime), BoostInfos.Buff("rage"), new Computed<bool>(buff.Lifetime, () => isOn.Value));
        Assert.Equal(damage, soldier.Damage);
        isOn.Value = false;
        Assert.Equal(30, soldier.Damage);
    }

    [Fact]
    public void Some_weapons_hurt_some_enemies_more()
    {
        var twin = Spawn("Twin");
        Assert.Equal(0.5, twin.GetExtraVulnerabilityPercent(Game.Hero(CoreConstants.Heroes.LollyQuin)));
        Assert.Equal(0, twin.GetExtraVulnerabilityPercent(Game.Hero(CoreConstants.Heroes.John)));
        Assert.Equal(0.25, Spawn("Gun").DecreaseDamagePercent.ToDoubleUnsafe(), 6);
    }

    // The table names a gunner who does not exist.
    [Fact]
    public void Whoever_rides_on_an_enemy_comes_with_it()
    {
        var gate = Spawn("Gate");
        var riders = gate.ChildGuids.Select(AliveUnits.GetByGuid).ToArray();
        Assert.Equal([("Gun", "Left"), ("Gun", "Top")], riders.Select(rider => (rider.Key, rider.Root)));
        // Riders are listed as units but count as dead from the start, which is why three units
        // make only one alive below.
        Assert.All(riders, rider => Assert.True(rider is { IsChildUnit: true, IsDead: true }));
        // The guid starts with the keys of the location and the unit, followed by a number.
        Assert.StartsWith("Street_Gate_0_", gate.Guid);
        Assert.Equal((3, 1), (AliveUnits.Values.Length, AliveUnits.AliveUnitsCount));
    }

    [Fact]
    public void An_enemy_is_forgotten_step_by_step()
    {
        var (first, second) = (Spawn(Soldier), Spawn(Soldier));
        // Zero health ends the unit's life but does not remove it; that takes ReturnUnitCommand.
        first.CurrentHealth = 0;
        Assert.Equal((2, 1), (AliveUnits.Values.Length, AliveUnits.AliveUnitsCount));

        Game.Execute(new ReturnUnitCommand(first.Guid));
        Game.Execute(new ReturnUnitCommand(second.Guid));
        Assert.Equal((2, 0), (AliveUnits.AllValues.Count, AliveUnits.Values.Length));
        // Both units were returned, but only the first had no health left, so one kill is counted.
        Assert.Equal(1, Game.Get<UnitsModel>().Get(Soldier).GlobalKillCount);

        Game.Execute(new CleanupLocationAliveUnitsCommand());
        Assert.Empty(AliveUnits.AllValues);
        Game.Execute(new ReturnUnitCommand(first.Guid));
        Assert.Equal($"Unit with guid {first.Guid} not found!", Assert.Single(Game.Errors));
    }

    /// <summary>
    /// A group that is empty or unknown falls back to a soldier, and only the unknown key logs an
    /// error. Rows without a fourth value expect an empty error list.
    /// </summary>
    [Theory]
    [InlineData("Twin", "Twin")]
    [InlineData("Pair", "Twin")]
    [InlineData("Empty", Soldier)]
    [InlineData("Unheard", Soldier, "No spawn with key - Unheard")]
    public void Someone_always_comes_out_of_a_group(string group, string kind, params string[] errors)
    {
        Assert.Equal(kind, Game.Host.World.Execute(new SelectUnitFromSpawnCommand(group), ""));
        Assert.Equal(errors, Game.Errors);
    }

    [Fact]
    public void A_group_is_introduced_once_when_it_first_comes()
    {
        var pair = Game.Get<UnitSpawnsModel>().Get("Pair");
        Assert.False(pair.CanShowIntro);
        // The saved count alone is not enough: the group must also have come in this session, and
        // finishing the preview closes the intro again.
        Game.Change(() => pair.Data.GlobalSpawnCount.Value = 1);
        Assert.False(pair.CanShowIntro);
        pair.SessionSpawnCount = 1;
        Assert.True(pair.CanShowIntro);
        Game.Execute(new FinishUnitPreviewCommand("Pair"));
        Assert.False(pair.CanShowIntro);
    }
}
