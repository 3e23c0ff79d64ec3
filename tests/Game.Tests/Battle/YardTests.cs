/*
 * Plays a stealth mission through pointer input alone and checks when the alarm is raised, and
 * that patrolling sentries allocate nothing. The constructor enters the mission, then takes the
 * sights, the lines of fire and three filters, which the tests read again and again as the fight
 * changes them. Shoot drags the sights onto one sentry, and Send passes each pointer action on and
 * remembers its place for the next move.
 */
using System.Numerics;
using Engine.Ecs;
using Engine.Hosting;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Patrol;
using Game.ECS.Components.Units;
using Game.ECS.Systems.Aiming;

namespace Game.Tests.Battle;

/// The tax office's yard, played with the mouse.
public sealed class YardTests : IDisposable
{
    readonly WholeGame game = new(preset: "middle");
    readonly HeroSights sights;
    readonly LinesOfFire lines;
    readonly Filter played;
    readonly Filter onTheWay;
    readonly Filter sentriesOfZone;
    Vector2 pointer;

    public YardTests()
    {
        game.EnterMission("Stealth_Tax_Yard");
        (sights, lines) = (game.Get<HeroSights>(), game.Get<LinesOfFire>());
        played = game.World.Filter.With<HeroComponent>().With<HeroSelectedMarker>().Build();
        onTheWay = game.World.Filter.With<HeroStates.Patrol>().Build();
        sentriesOfZone = game.World.Filter.With<UnitComponent>().With<UnitFromCurrentPatrolZoneMarker>().Without<UnitDeadMarker>().Build();
    }

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(0.1f, false)]
    [InlineData(6, true)]
    public void A_quick_hand_wins_unseen_and_a_slow_one_after_an_alarm(float pause, bool isAlarmed)
    {
        var wasAlarmed = false;
        game.RunUntil(() => game.Location.IsCleared, seconds: 120, () =>
        {
            wasAlarmed |= game.Location.AlarmRaised;
            // No shot while the hero is on his way between hiding places, or when nobody is left
            // in the zone.
            if (sentriesOfZone.IsEmpty || !onTheWay.IsEmpty)
                return;
            Shoot(sentriesOfZone.First());
            // The pause after each shot is what the cases vary: 0.1 s keeps the yard unaware, 6 s
            // gives it time for an alarm.
            game.Run(pause);
        });
        Assert.Equal(isAlarmed, wasAlarmed);
        game.RunUntil(() => game.Sees("leave"));
    }

    [Fact]
    public void Sentries_on_their_rounds_allocate_nothing()
    {
        game.RunUntil(() => !sentriesOfZone.IsEmpty && onTheWay.IsEmpty);
        Assert.True(game.CalmsDown(10 * game.Time.FramesPerSecond));
    }

    // From hiding each release is a shot. Later the hero fires as long as he is up.
    void Shoot(Entity sentry)
    {
        Send(PointerAction.Press, game.Host.Screen.Size / 2);
        for (var frame = 0; frame < 150 && sentriesOfZone.Contains(sentry); frame++)
        {
            var way = sights.WayTo(played.First(), lines.PointOf(sentry, AimSpot.CriticalPoint));
            // Unseen, he lets go once the sights are within 6 of the target, but not in the first
            // 31 frames. After an alarm he holds on until the sentry leaves the filter or 150
            // frames have passed.
            if (frame > 30 && way.Length() < 6 && !game.Location.AlarmRaised)
                break;
            // Each frame covers a fifth of what is left, so the steps shrink near the target: 20
            // at a distance of 100, 2 at 10.
            Send(PointerAction.Move, pointer + way * 0.2f);
        }
        Send(PointerAction.Release, pointer);
        game.Run(0.2f);
    }

    void Send(PointerAction action, Vector2 place) => game.Point(action, pointer = place);
}
