/*
 * Times reads, a level change and casts of abilities in one played game that all cases share. Run
 * prepares the game and its ability array once, then hands each case to the report as a closure.
 * The loops inside repeat a cheap operation as often as the count given beside the case.
 */
using Game.Domain;
using Game.Domain.Abilities;
using Game.Domain.Tests;
using Velmora.Numerics;

namespace Benchmarks;

/// <summary>The abilities of all heroes and enemies, five heroes in a battle.</summary>
sealed class AbilityBenchmarks : IBenchmarks
{
    const int Reads = 10_000;

    public string Area => "Abilities";

    public void Run(Report report)
    {
        using var game = new PlayedGame().Begin().TeachSkills();
        var abilities = game.Get<AbilitiesModel>().Values.ToArray();
        var first = abilities[0];
        var john = game.Hero(CoreConstants.Heroes.John);
        var total = BigDouble.Zero;

        report.Measure("read an ability's damage", "20 ns", Reads, () =>
        {
            for (var i = 0; i < Reads; i++)
                total = first.UnitDamage;
        });
        report.Measure("read what a hero gets more of an ability", "100 ns", Reads, () =>
        {
            for (var i = 0; i < Reads; i++)
                total = first.GetExtraHealPercent(john);
        });
        report.Measure("read what a battle asks of all abilities in a frame", "5 us", 1, () =>
        {
            // The checks stop at the first one that is false, so the four values below are read
            // only for abilities that pass all five.
            foreach (var ability in abilities)
                if (ability.IsActive && ability.CooldownExpired && ability.HasUses && ability.CanCast && ability.CanExecute)
                    total = ability.UnitDamage + ability.HeroDamage + ability.ReactOnShotChance + ability.ConditionShots;
        });
        report.Measure("level up a hero, read the damage of all abilities", "50 us", 1, () =>
        {
            // 1 + Lvl % 50 stays within 1 to 50 and differs from the level read: 12 gives 13, and
            // 50 gives 1.
            game.Change(() => john.Slot!.Data.Lvl.Value = 1 + john.Lvl % 50);
            foreach (var ability in abilities)
                total = ability.CalculateUnitFinalDamage(ability.OwnerDamage);
        });
        report.Measure("cast an ability", "2 us", 1000, () =>
        {
            for (var i = 0; i < 1000; i++)
                game.Execute(new CastAbilityCommand(first.Guid));
        });
    }
}
