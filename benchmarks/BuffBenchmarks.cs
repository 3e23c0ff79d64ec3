/*
 * Times buffs in one played game whose state carries over from case to case. The first case gives
 * and cancels buffs; then five heroes get buffs that stay, and the later cases read one of them
 * and change the stacks of another. Give creates a buff by a command and returns the guid by which
 * it is cancelled or looked up.
 */
using Game.Domain.Buffs;
using Game.Domain.Heroes;
using Game.Domain.Tests;
using Velmora;

namespace Benchmarks;

/// <summary>The late part of a battle: five heroes with three buffs each, and many more that are over.</summary>
sealed class BuffBenchmarks : IBenchmarks
{
    const int Reads = 10_000;
    const int Over = 500;

    static readonly string[] Given = ["buff_Mending", "buff_Guarded", "buff_Force_Field"];

    public string Area => "Buffs";

    public void Run(Report report)
    {
        using var game = new PlayedGame().Begin().TeachSkills();
        var buffs = game.Get<AliveBuffsModel>();
        var heroes = game.Get<HeroesModel>().Values.Take(5).ToArray();
        var target = heroes[0];
        var marta = game.Hero("Hero_Marta");
        report.Measure("give a hero a buff, read the hero, take it away again", "50 us", 1, () =>
        {
            game.Execute(new CancelBuffCommand(Give(game, "buff_Guarded", target)));
            _ = target.Resist;
            // Only a round that finds more than 500 buffs in the model pays for a clean-up.
            if (buffs.Values.Count > Over)
                game.Execute(new CleanupLocationBuffsCommand());
        });

        foreach (var hero in heroes)
            foreach (var key in Given)
                Give(game, key, hero);
        // Must follow the loop above, as First throws when the target has no buff.
        var buff = buffs.SelectByTarget(target.Guid).First();
        report.Measure("read what a battle asks of a buff in a frame", "50 ns", Reads, () =>
        {
            for (var i = 0; i < Reads; i++)
                _ = buff is { IsTimed: true, IsExpired: false, MaxDuration: > 0, Stacks: > 0, IsDisposed: false };
        });
        var spin = buffs.GetByGuid(Give(game, "buff_Spinning_Up", marta));
        report.Measure("change the stacks of a buff, read the weapon", "500 ns", Reads, () =>
        {
            for (var i = 0; i < Reads; i++)
            {
                // The stacks run from 1 to 20 and start over, so each write is a change.
                spin.Data.Stacks.Value = 1 + i % 20;
                _ = marta.Weapon.ExtraFireRatePercent;
            }
        });
    }

    /// <summary>
    /// default(string) sets the result type of Execute to the guid's.
    /// </summary>
    static string Give(PlayedGame game, string buffKey, HeroModel hero) =>
        game.Host.World.Execute(new CreateBuffCommand(buffKey, hero.Guid, hero.Guid, 1), default(string))!;
}
