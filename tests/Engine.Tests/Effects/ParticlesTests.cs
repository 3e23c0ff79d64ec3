/*
 * Checks particle effects by the quads they draw. Shown steps the scene through its late updates,
 * collects everything into the batch and returns the number of quads, one for each living
 * particle. The tests then read corners from that batch, so positions and colours belong to the
 * latest call of Shown. The camera stands at Z -10 and looks along +Z.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Effects;
using Engine.Scenes;
using Engine.Tests.Assets;

namespace Engine.Tests.Effects;

public sealed class ParticlesTests
{
    const float Frame = 1 / 60f;

    static readonly Colour Red = new(255, 0, 0);
    static readonly Colour Green = new(0, 255, 0);
    static readonly Colour Blue = new(0, 0, 255);

    readonly SceneTree scenes = new();
    readonly SceneObject camera;
    readonly QuadBatch batch = new();

    public ParticlesTests()
    {
        camera = new SceneObject("Camera", scenes.Root);
        camera.Transform.Position = new Vector3(0, 1, -10);
    }

    [Fact]
    public void An_effect_ends_by_itself_and_says_so_once()
    {
        // The first three live until 0.2 s and the late one from 0.3 to 0.4 s. The looks at 0,
        // 0.25 and 0.35 s therefore find 3, 0 and 1, and the gap must not count as the end.
        var effect = Add(new Spray { Burst = 3, Life = 0.2f }, new Spray { Burst = 1, Delay = 0.3f, Life = 0.1f });
        var finished = 0;
        effect.Finished += () => finished++;

        Assert.Equal(3, Shown(0));
        Assert.Equal(0, Shown(0.25f));
        Assert.True(effect.IsPlaying, "the second spray is still to come");
        Assert.Equal(1, Shown(0.1f));
        Shown(1);

        Assert.False(effect.IsPlaying);
        Assert.Equal(1, finished);
    }

    [Fact]
    public void A_looping_effect_goes_on_until_it_is_stopped()
    {
        var effect = new SceneObject("Effect", scenes.Root).Add(new Particles { Loops = true, Sprays = [new Spray { Burst = 1, Life = 1 }, new Spray { Rate = 10, Life = 0.5f }] });

        // Each look finds one particle of the burst and 10 a second × 0.5 s = 5 of the stream.
        foreach (var seconds in (float[])[0.61f, 1, 1, 1])
            Assert.Equal(1 + 5, Shown(seconds));

        effect.Stop();
        // Stopping ends the supply only. Living particles play out their time, at most 1 s, so
        // some are left after 0.1 s and none after 1.1 s.
        Assert.InRange(Shown(0.1f), 1, 5);
        Assert.Equal(0, Shown(1));
        Assert.False(effect.IsPlaying);
    }

    [Fact]
    public void A_looping_effect_without_a_duration_appears_once()
    {
        // Taken literally, a loop of no length would start over without end. It has to count as a
        // single run: one particle at 0.5 s, none at 1.5 s.
        new SceneObject("Effect", scenes.Root).Add(new Particles { Loops = true, Duration = 0, Sprays = [new Spray { Burst = 1, Life = 1 }] });
        Assert.Equal(1, Shown(0.5f));
        Assert.Equal(0, Shown(1));
    }

    [Fact]
    public void Smoke_stays_behind_a_rocket_and_its_flame_goes_with_it()
    {
        Add(new Spray { Burst = 1 });
        Add(new Spray { Burst = 1, Follows = true });
        // The particles must be born before the effects move, or both would start at the new
        // place.
        Shown(0);

        foreach (var effect in scenes.Track<Particles>())
            effect.Transform.Position = new Vector3(0, 0, 20);
        Shown(0.1f);

        Assert.Equal(0, MiddleOf(0).Z, 0.001f);
        Assert.Equal(20, MiddleOf(1).Z, 0.001f);
    }

    [Fact]
    public void Smoke_outlives_the_rocket_that_left_it()
    {
        // Switching off takes the following particle and leaves the other: 2 becomes 1. Switching
        // on adds two new ones: 3. After 0.6 s more the old one is 1.2 s old and gone, while the
        // new ones are 0.8 s old: 2.
        var rocket = Add(new Spray { Burst = 1, Life = 1 }, new Spray { Burst = 1, Life = 1, Follows = true }).Object;
        Assert.Equal(2, Shown(0.2f));

        rocket.Active = false;
        Assert.Equal(1, Shown(0.2f));
        rocket.Transform.Position = new Vector3(0, 0, 30);
        rocket.Active = true;
        Assert.Equal(3, Shown(0.2f));
        Assert.Equal(2, Shown(0.6f));

        Add(new Spray { Burst = 1 });
        Shown(0);
        scenes.Clear();
        // Smoke that was left behind must not keep anything in the tree.
        Assert.Empty(scenes.Root.Children);
    }

    [Fact]
    public void What_was_left_in_a_scene_ends_with_it()
    {
        using var content = new TemporaryContent();
        var assets = content.With("scenes/Street.xml", "<Scene/>").Open();
        var street = scenes.Load(assets, "scenes/Street");
        var rocket = new SceneObject("Rocket", street).Add(new Particles { Sprays = [new Spray { Burst = 1, Life = 60 }] }).Object;
        new SceneObject("Fire", street).Add(new Particles { Sprays = [new Spray { Burst = 1, Life = 60 }] });
        Shown(0);
        rocket.Active = false;
        // The rocket is off, but its particle stays beside the fire's. With a life of 60 s neither
        // can vanish by age, so the 0 below comes from loading the scene anew.
        Assert.Equal(2, Shown(0));

        scenes.Load(assets, "scenes/Street");
        Assert.Equal(0, Shown(0));
    }

    [Fact]
    public void What_is_far_away_is_drawn_first_and_later_sprays_stand_before_earlier_ones()
    {
        // Along Z the blue one is 19 from the camera and the other two are 15. Between equals the
        // order of the sprays decides, so green covers red.
        Add(new Spray { Burst = 1, At = new Vector3(0, 0, 5), Colours = new ColourCurve(Red) }, new Spray { Burst = 1, At = new Vector3(0, 0, 5), Colours = new ColourCurve(Green) });
        Add(new Spray { Burst = 1, At = new Vector3(0, 0, 9), Colours = new ColourCurve(Blue) });
        Shown(0);

        var drawn = new List<Colour>();
        // Six indices make a quad, and its first one leads to a corner that has the colour of its
        // spray.
        for (var i = 0; i < batch.Indices.Length; i += 6)
            drawn.Add(batch.Corners[batch.Indices[i]].Colour);

        Assert.Equal([Blue, Red, Green], drawn);
    }

    [Fact]
    public void Casings_come_to_rest_on_the_floor()
    {
        // Even straight up at speed 2 from height 1, gravity 9 brings a casing down after about
        // 0.74 s. Three seconds leave time to settle, and a life of 5 s outlasts both looks.
        Add(new Spray { Burst = 20, At = Vector3.UnitY, Angle = 60, Speed = 2, Gravity = 9, Lands = true, Life = 5, Size = 0 });

        Shown(3);
        var landed = batch.Corners.ToArray();
        Shown(0.5f);

        Assert.All(landed, corner => Assert.InRange(corner.Position.Y, -0.2f, 0.05f));
        // Equal positions half a second later show that the casings lie still and are not just
        // passing the floor.
        Assert.Equal(landed.Select(corner => corner.Position), batch.Corners.ToArray().Select(corner => corner.Position));
    }

    int Shown(float seconds)
    {
        // A step of no time lets new effects appear, so Shown(0) sees them at age zero.
        scenes.LateUpdate(0);
        // The small deduction keeps rounding from adding a frame: 0.1 s is 6 frames, even if the
        // division gives slightly more than 6. A part of a frame counts as a whole one: 0.61 s is
        // 37.
        for (var frame = 0; frame < seconds / Frame - 0.01f; frame++)
            scenes.LateUpdate(Frame);
        batch.Collect(scenes, camera.Transform, LayerMask.All);
        return batch.Indices.Length / 6;
    }

    /// <summary>
    /// Corners 0 and 2 of a quad lie opposite each other, so their mean is its middle.
    /// </summary>
    Vector3 MiddleOf(int quad) => (batch.Corners[quad * 4].Position + batch.Corners[quad * 4 + 2].Position) / 2;

    Particles Add(params Spray[] sprays) => new SceneObject("Effect", scenes.Root).Add(new Particles { Sprays = sprays });
}
