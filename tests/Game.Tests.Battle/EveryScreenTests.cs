using System.Numerics;
using Engine.Cameras;
using Engine.Ecs;
using Engine.Hosting;
using Game.Domain;
using Game.Domain.Tutorials;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.WorldView;
using Game.ECS.Events.Weapons;
using Game.ECS.Systems.Aiming;
using Game.ECS.Systems.Time;
using Game.UI.Views.Overlays;

namespace Game.Tests.Battle;

/// <summary>The screen sets the pace, be it 60 frames a second or 240. The same play looks and ends the same on all of them.</summary>
public sealed class EveryScreenTests
{
    const int Usual = 60;

    // Each frame rate here has a frame at all of these moments.
    const int MomentsPerSecond = 12;

    // What somebody does takes effect with the next frames, and a fast screen has them sooner.
    const int FramesApart = 2;

    [Theory]
    [InlineData(144)]
    [InlineData(240)]
    public void Aiming_the_way_back_into_cover_and_slow_motion_look_alike(int framesPerSecond)
    {
        var (usual, film) = (Film(Usual), Film(framesPerSecond));
        for (var moment = 0; moment < film.Count * MomentsPerSecond / framesPerSecond; moment++)
        {
            var (frame, seen) = (moment * Usual / MomentsPerSecond, film[moment * framesPerSecond / MomentsPerSecond]);
            var near = usual[Math.Max(0, frame - FramesApart)..Math.Min(usual.Count, frame + FramesApart + 1)];
            for (var i = 0; i < seen.Length; i++)
                Assert.InRange(seen[i], near.Min(picture => picture[i]) - 0.03f, near.Max(picture => picture[i]) + 0.03f);
        }
    }

    [Fact]
    public void A_held_trigger_fires_and_reloads_at_the_same_pace()
    {
        int[] rounds = [.. new[] { Usual, 10, 30, 144, 240 }.Select(CountRounds)];
        Assert.All(rounds, count => Assert.InRange(count, rounds[0] - 2, rounds[0] + 2));
    }

    // A press on an enemy, a drag to the side, the way back into cover, and a moment of slow motion while somebody else runs.
    static List<float[]> Film(int framesPerSecond)
    {
        using var street = Prepare(out var mouse);
        var game = street.Game;
        game.Switch(GameProperties.Booleans.DisableShooting, true);
        var runner = street.Send(QuietStreet.Trooper, static spot => !spot.flying);
        game.Time.FramesPerSecond = framesPerSecond;

        var film = new List<float[]>();
        Play(0.75f, _ => new PointerEvent(PointerAction.Press, mouse));
        Play(0.5f, part => new PointerEvent(PointerAction.Move, mouse + part * new Vector2(-300, 120)));
        Play(0.5f, _ => new PointerEvent(PointerAction.Move, mouse + new Vector2(-300, 120)));
        Play(0.75f, _ => new PointerEvent(PointerAction.Release, mouse));
        game.Get<SlowMotionSystem>().TurnOnSlowMotion(0.3f, duration: 0.5f, stepInDuration: 0.25f, stepOutDuration: 0.1f);
        Play(1, _ => new PointerEvent(PointerAction.Move, mouse));
        return film;

        void Play(float seconds, Func<float, PointerEvent> act)
        {
            var frames = seconds * framesPerSecond;
            for (var frame = 1; frame <= frames; frame++)
            {
                game.Host.Input.Add(act(frame / frames));
                game.RunFrames(1);
                film.Add(Look(street, runner));
            }
        }
    }

    // In metres, and in hundredths of the column for what lies on the canvas.
    static float[] Look(QuietStreet street, Entity runner)
    {
        var eye = Camera.FindMain(street.Game.Host.Scenes)!;
        var crosshair = street.All<WorldViewComponent>().Select(view => street.Get<WorldViewComponent>(view).transform)
            .Single(static view => view.Get<AimTargetWorldView>() != null).CanvasPosition / PortraitColumn.Size * 100;
        var (place, ahead, run) = (eye.Transform.Position, eye.Transform.Forward * 10, street.PlaceOf(runner));
        return [place.X, place.Y, place.Z, ahead.X, ahead.Y, eye.FieldOfView, crosshair.X, crosshair.Y, run.X, run.Z, street.Game.Host.Clock.TimeScale];
    }

    static int CountRounds(int framesPerSecond)
    {
        using var street = Prepare(out var mouse);
        var rounds = street.Watch<WeaponRoundEvent>();
        street.Game.Time.FramesPerSecond = framesPerSecond;
        street.Game.Point(PointerAction.Press, mouse);
        street.Game.Run(20);
        return rounds.Count(round => round.WeaponEntityId == street.Played);
    }

    // An enemy whom nothing fells stands where the mouse is.
    static QuietStreet Prepare(out Vector2 mouse)
    {
        var street = new QuietStreet();
        var game = street.Game;
        game.Get<TutorialsModel>().ShootingTip.FinishedAtLocation = true; // no newcomer
        game.Switch(GameProperties.Booleans.PlayerImmortality, true);
        var enemy = street.Spawn(x: 4, z: 12);
        street.EnemyOf(enemy).CurrentHealth = 1e9;
        game.RunUntil(() => game.Sees("Touch Zone"));
        game.Run(1);
        mouse = game.SeenAt(game.Get<LinesOfFire>().PointOf(enemy, AimSpot.Body));
        return street;
    }
}
