/*
 * Checks the shape and filling of a sector by the corners it puts into the batch. The filled part
 * is pure red, the empty part pure green and the rim blue, so one colour channel tells which part
 * a corner belongs to.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Effects;
using Engine.Scenes;

namespace Engine.Tests.Effects;

public sealed class SectorTests
{
    static readonly Colour Full = new(255, 0, 0);
    static readonly Colour Empty = new(0, 255, 0);

    readonly SceneTree scenes = new();

    [Fact]
    public void A_sector_lies_ahead_of_its_object_ends_at_obstacles_and_fills_from_the_middle()
    {
        var holder = new SceneObject("Eyes", scenes.Root);
        // A quarter turn about Y makes +Z, the way ahead, point along +X.
        holder.Transform.Place(new Vector3(3, 1, 0), Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI / 2));
        var sector = holder.Add(new Sector { Radius = 8, Angle = 60, Filled = 0.5f, Colour = Full, EmptyColour = Empty, RimColour = new(0, 0, 255) });
        sector.Reaches.Fill(8);
        // The first half of the slices is the left side. It ends at an obstacle 6 away, while the
        // right side reaches the full 8.
        sector.Reaches[..(Sector.Slices / 2)].Fill(6);

        var camera = new SceneObject("Camera", scenes.Root);
        camera.Transform.Place(new Vector3(0, 20, 0), Quaternion.CreateFromYawPitchRoll(0, MathF.PI / 2, 0));
        var batch = new QuadBatch();
        batch.Collect(scenes, camera.Transform, LayerMask.All);

        var (full, empty) = (0f, 0f);
        foreach (ref readonly var corner in batch.Corners)
        {
            var way = corner.Position - new Vector3(3, 1, 0);
            Assert.Equal(0, way.Y, tolerance: 0.001f);
            // An angle of 60 opens 30 degrees to either side, well within the 45 that this allows.
            Assert.True(way.X > 0 && MathF.Abs(way.Z) < way.X);
            // The left of one who looks along +X is at +Z.
            Assert.InRange(way.Length(), 0, way.Z > 0.2f ? 6.1f : 8.1f);
            if (corner.Colour.R > 0)
                full = MathF.Max(full, way.Length());
            if (corner.Colour.G > 0)
                empty = MathF.Max(empty, way.Length());
        }
        // Half of the radius 8 is filled, so red ends at 4, and green goes on to 8 on the free
        // side.
        Assert.Equal((4, 8), (MathF.Round(full, 2), MathF.Round(empty, 2)));
    }
}
