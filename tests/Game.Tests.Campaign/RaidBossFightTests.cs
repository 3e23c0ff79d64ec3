/*
 * Measures how many times raid bosses fall before the time is over or the squad is dead, and holds
 * the averages against a range for an early and a late state of the game. The theory plays every
 * special order twice through Fight, once with a bot at the controls and once on automatic. Fight
 * asks Warnings before each frame whether to take cover and counts the levels won.
 */
using Engine.Ecs;
using Game.Domain;
using Game.Domain.SpecialOrders;
using Game.Domain.Teams;
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Projectiles;
using Game.ECS.Components.Units;

namespace Game.Tests.Campaign;

public sealed class RaidBossFightTests(ITestOutputHelper output)
{
    /// <summary>Prints how each fight went. By hand the player ducks at every warning; on automatic they only watch.</summary>
    [Theory]
    [InlineData("middle", 3, 5)]
    [InlineData("late", 14, 26)]
    public void A_boss_falls_a_few_times_at_first_and_often_in_the_end_and_more_often_to_a_good_hand(string preset, int least, int most)
    {
        using var game = new WholeGame(preset: preset);
        var player = new OrdinaryPlayer(game);
        // The team is equipped once and then serves all the fights of this preset.
        game.Execute(new EquipBestTeamCommand(CoreConstants.Teams.SPECIAL_ORDER_TEAM));
        game.SkipIntroductions();

        var (byHand, automatic) = (new List<int>(), new List<int>());
        foreach (var order in game.Get<SpecialOrdersModel>().Values)
        {
            byHand.Add(Fight(game, order.LocationKey, isAutomatic: false));
            player.ReturnToHub();
            automatic.Add(Fight(game, order.LocationKey, isAutomatic: true));
            player.ReturnToHub();
        }
        Assert.InRange(byHand.Average(), least, most);
        // For the middle preset this means 1.5 to 4 victories. If the average by hand is 3.5, the
        // upper end sinks to 3.5, so automatic play may equal a good hand but not beat it.
        Assert.InRange(automatic.Average(), least / 2.0, Math.Min(most - 1, byHand.Average()));
        // One fight may go badly, or well.
        Assert.All(byHand.Concat(automatic), victories => Assert.InRange(victories, 1, most + 1));
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Plays one fight to its end and returns how many levels were won. The caller has to go back
    /// to the hub before the next one.
    /// </summary>
    int Fight(WholeGame game, string location, bool isAutomatic)
    {
        game.EnterMission(location);
        game.Switch(GameProperties.Booleans.PlayerAutoAim, isAutomatic);
        var (start, bot, warnings, victories) = (game.Host.Clock.Time, new Bot(game), new Warnings(game.World), new List<double>());

        // A warning comes before everything else, on automatic too. Without one, or while the
        // clock is paused, the bot acts by hand and does nothing on automatic.
        game.RunUntil(() => game.Location.LevelTimeCounter <= 0 || game.Heroes.IsSessionTeamDead, 120, () =>
        {
            // While a boss is introduced, shots stand still in the air.
            if (warnings.IsTimeToDuck && !game.Host.Clock.IsPaused)
                bot.Release();
            else if (!isAutomatic)
                bot.Act();
            // Notes the second of each victory for the printed line. At most one is added per
            // frame, so a level number that rises by two needs two frames.
            if (game.Location.LevelNumber > victories.Count)
                victories.Add(game.Host.Clock.Time - start);
        });
        bot.Release();

        var health = game.Heroes.CurrentSessionPlayerTeam.Average(static hero => hero.HealthRatio.ToDoubleUnsafe());
        var times = string.Join(", ", victories.Select(static time => $"{time:0}"));
        output.WriteLine($"{location} {(isAutomatic ? "auto:" : "hand:")} {victories.Count} ({times}) in {game.Host.Clock.Time - start:0} s, {health:0%} health left");
        return victories.Count;
    }

    /// <summary>What tells a player to take cover: a shot that is as good as there, or a boss whose long aim is over.</summary>
    sealed class Warnings(World world)
    {
        /// <summary>
        /// A shot counts as a warning once its travel is past this value.
        /// </summary>
        const float AlmostThere = 0.5f;
        /// <summary>
        /// Taken off the boss's own preparation time: with a PrepareFireTime of 2, the warning
        /// starts after 1.6.
        /// </summary>
        const float LastMoment = 0.4f;

        /// <summary>
        /// Both filters are built once per fight and then walked again in every frame.
        /// </summary>
        readonly Filter shots = world.Filter.With<ProjectileComponent>().With<DestructibleShootTargetMarker>().Build();
        readonly Filter aims = world.Filter.With<UnitFiringComponent>().With<UnitWeaponVisualComponent>().With<UnitIsRaidBossMarker>().Build();

        public bool IsTimeToDuck
        {
            get
            {
                foreach (var shot in shots)
                    if (world.Store<ProjectileComponent>().Get(shot).travel > AlmostThere)
                        return true;
                // The model is read from UnitComponent, which the filter does not ask for, so a
                // boss must carry that component too.
                foreach (var boss in aims)
                    if (world.Store<UnitFiringComponent>().Get(boss).prepareFireTime > world.Store<UnitComponent>().Get(boss).model.PrepareFireTime - LastMoment)
                        return true;
                return false;
            }
        }
    }
}
