/*
 * Checks that a kill by several pellets brings a hero energy for one kill only, by queueing six
 * damage events for the same enemy into one frame.
 */
using Game.ECS.Components.Heroes;
using Game.ECS.Events.Units;

namespace Game.Tests.Battle.Abilities;

public sealed class EnergyTests
{
    [Fact]
    public void A_kill_with_a_shotgun_counts_once_however_many_pellets_hit()
    {
        using var range = new PracticeRange("Hero_Lolly_Quin");
        range.Game.World.Set(range.Hero, new HeroEnergyGainMarker { energyMultiplier = 1 });
        var enemy = range.Add();
        range.Kill(enemy);

        for (var pellet = 1; pellet <= 6; pellet++)
            range.Game.World.Events<UnitDamagedEvent>().NextFrame(new()
            {
                UnitId = enemy,
                HeroDealerId = range.Hero,
                ProjectileSourceId = range.Hero,
                GenerateEnergy = true,
                IsLethal = pellet == 6,
            });
        range.Game.RunFrames(1);

        // Above zero proves a gain; if each pellet brought 0.14, six would reach 0.84 and break
        // the upper bound.
        Assert.InRange(range.Model.Energy.ToDoubleUnsafe(), 0.14, 0.4);
    }
}
