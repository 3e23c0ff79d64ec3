/*
 * Checks how skill energy is earned, once over a whole game played by a bot and once with
 * hand-made damage events on a practice range.
 */
using Game.ECS.Events.Units;

namespace Game.Tests.Battle.Abilities;

public sealed class EnergyTests
{
    [Fact]
    public void The_first_skill_is_ready_in_the_first_half_of_the_first_mission()
    {
        using var game = new WholeGame();
        var bot = new Bot(game) { CastsSkills = false };
        // Ends at the first cast seen or after 1800 frames, whichever comes first, so a skill that
        // never gets ready fails the assertion instead of hanging.
        for (var frame = 0; frame < 30 * 60 && !game.Sees("cast_ability"); frame++)
        {
            bot.Act();
            game.RunFrames(1);
        }
        Assert.True(game.Sees("cast_ability"));
    }

    [Fact]
    public void A_kill_with_a_shotgun_counts_once_however_many_pellets_hit()
    {
        using var range = new PracticeRange("Hero_Lolly_Quin");
        var enemy = range.Add();
        range.Kill(enemy);

        // Six hits on one dead enemy all ask for energy, but only the sixth is lethal.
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

        Assert.InRange(range.Model.Energy.ToDoubleUnsafe(), 0.14, 0.4);
    }
}
