/*
 * Times reads of hero values when nothing has changed, after levels have changed, and between
 * hits. Run first unlocks a roster of 30, then fills the squad and prepares the heroes of the
 * battle with two commands; the team is read only after both. The measurements share this one game
 * and run in order, so each starts from the levels and health that the one before has left. Levels
 * are written inside game.Change, and ReadAll then asks for the values again.
 */
using Game.Domain;
using Game.Domain.Boosts;
using Game.Domain.Heroes;
using Game.Domain.Tests;
using Velmora.Numerics;

namespace Benchmarks;

/// <summary>A late roster: 30 heroes, five of them in the squad and in a battle.</summary>
sealed class HeroBenchmarks : IBenchmarks
{
    const int Heroes = 30;
    const int Reads = 10_000;

    static readonly HeroParameter[] Parameters = Enum.GetValues<HeroParameter>();

    public string Area => "Heroes";

    public void Run(Report report)
    {
        using var game = new PlayedGame().Begin();
        game.Change(() => AddHeroes(game));
        game.Execute(new FillEmptySquadSlotsCommand());
        game.Execute(new InitializeLocationHeroesCommand());
        var heroes = game.Get<HeroesModel>();
        var first = heroes.CurrentSessionPlayerTeam[0];
        var total = BigDouble.Zero;

        report.Measure("read a hero's damage", "20 ns", Reads, () =>
        {
            for (var i = 0; i < Reads; i++)
                total = first.Damage;
        });
        // Operations is 1, so the aim is for the whole team together. The selected hero, the dead
        // and those whose barricade is destroyed are skipped.
        report.Measure("read what a battle asks of its five heroes in a frame", "2 us", 1, () =>
        {
            foreach (var hero in heroes.CurrentSessionPlayerTeam)
                if (!hero.IsDead && !hero.IsBarricadeDestroyed && hero != heroes.Selected)
                    total = hero.Damage + hero.MaxHealth + hero.HealthRatio + hero.ReloadTime + hero.MaxAmmo;
        });
        report.Measure("raise one place of the squad, read all values of 30 heroes", "200 us", 1, () =>
        {
            // Stays within 50 to 99 and differs from the Lvl that was read: 50 gives 51, and 99
            // gives 50 again. Writing an equal level would leave nothing to compute anew.
            game.Change(() => first.Slot!.Data.Lvl.Value = 50 + (first.Lvl + 1) % 50);
            ReadAll(heroes);
        });
        report.Measure("raise the whole squad, read all values of 30 heroes", "1 ms", 1, () =>
        {
            game.Change(() =>
            {
                foreach (var slot in game.Get<SquadSlotsModel>().Values)
                    slot.Data.Lvl.Value = 1 + slot.Lvl % 50;
            });
            ReadAll(heroes);
        });
        report.Measure("hit a hero, ask who is badly hurt", "2 us", 1000, () =>
        {
            for (var i = 0; i < 1000; i++)
            {
                game.Execute(new ApplyDamageToHeroCommand(first.Guid, 1, IsCovered: false));
                total = heroes.LowerHalfHealthHeroes;
            }
            // Each round takes 1000 hits of 1, so health is put back at its end and damage doesn't
            // pile up over the rounds. The cost of this one write is spread over the 1000
            // operations.
            first.CurrentHealth = first.MaxHealth;
        });
    }

    static void AddHeroes(PlayedGame game)
    {
        var owned = game.Data.Heroes.Lookup;
        // Copied before the loop, because owned grows while the keys are handed out. There must be
        // at least one hero, or the remainder below divides by zero.
        var keys = owned.Select(hero => hero.Key.Value).ToArray();
        // New heroes take the first keys in turn: with 8 at the start, the ninth gets keys[0] and
        // the tenth keys[1]. The count also goes into the identifier, which makes it different for
        // each new hero.
        while (owned.Count < Heroes)
            owned.Create($"{CoreConstants.HeroGuids.PLAYER_PREFIX}{owned.Count}").Key.Value = keys[owned.Count % keys.Length];
        foreach (var hero in owned)
            hero.IsUnlocked.Value = true;
    }

    static void ReadAll(HeroesModel heroes)
    {
        foreach (var hero in heroes.Values)
        {
            foreach (var parameter in Parameters)
            {
                // The results are dropped, as the reading itself is what is timed.
                hero.GetParameterValue(parameter);
                hero.GetPreviewParameterValue(parameter);
            }
            _ = hero.PowerRating;
        }
    }
}
