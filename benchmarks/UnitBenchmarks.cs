/*
 * Measures the unit and location models of a played game. Run begins a game, enters a battle and
 * spawns enemies once; the measurements then share that game, so each one starts from the state
 * the one before left behind.
 */
using Game.Domain.Locations;
using Game.Domain.Tests;
using Game.Domain.Units;
using Velmora.Numerics;

namespace Benchmarks;

/// <summary>A street full of enemies.</summary>
sealed class UnitBenchmarks : IBenchmarks
{
    const int Enemies = 30;
    const int Reads = 10_000;

    public string Area => "Enemies";

    public void Run(Report report)
    {
        using var game = new PlayedGame().Begin();
        game.EnterBattle("Mission_1_6");
        var aliveUnits = game.Get<AliveUnitsModel>();
        for (var i = 0; i < Enemies; i++)
            game.SpawnEnemy();
        var locations = game.Get<LocationsModel>();
        // Taken after the spawning, because the list needs at least one unit here.
        var first = aliveUnits.Values[0];
        var total = BigDouble.Zero;

        report.Measure("read an enemy's damage", "20 ns", Reads, () =>
        {
            for (var i = 0; i < Reads; i++)
                total = first.Damage;
        });
        report.Measure("read what a battle asks of its 30 enemies and its location in a frame", "10 us", 1, () =>
        {
            foreach (var unit in aliveUnits.Values)
                if (!unit.IsDead && locations.Current is { IsTimerEnded: false })
                    total = unit.Damage + unit.MaxHealth + unit.CurrentHealth + unit.UnitExtraFireRatePercent + unit.Speed;
        });
        // One call takes 1,000 × 0.001 = 1 health from the same enemy.
        report.Measure("hit an enemy, ask how many stand", "1 us", 1000, () =>
        {
            for (var i = 0; i < 1000; i++)
            {
                first.CurrentHealth -= 0.001;
                total = aliveUnits.AliveUnitsCount;
            }
        });
        report.Measure("choose an enemy, make it, forget it", "100 us", 1, () =>
        {
            var enemy = game.SpawnEnemy();
            // Removes the new enemy by its Guid, so the street doesn't grow from one call to the
            // next.
            game.Change(() => game.Data.AliveUnits.Lookup.Remove(enemy.Guid));
        });
        // Alternates between two keys, so that each call asks for a location other than the
        // current one.
        report.Measure("go to another location", "100 us", 1, () =>
            game.Change(() => game.Data.CurrentLocation.Value = locations.Current!.Key == "Mission_1_6" ? "Mission_1_5" : "Mission_1_6"));
    }
}
