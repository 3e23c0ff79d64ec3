/*
 * Steps a scene at 60 frames a second to check that debris hangs still until it is pushed, then
 * flies and settles.
 */
using System.Numerics;
using Engine.Effects;
using Engine.Scenes;

namespace Engine.Tests.Effects;

public sealed class DebrisTests
{
    [Fact]
    public void A_broken_piece_flies_where_it_is_pushed_and_comes_to_rest_on_the_floor()
    {
        var scenes = new SceneTree();
        var piece = new SceneObject("Piece", scenes.Root);
        piece.Transform.Position = new Vector3(0, 1, 0);
        var debris = piece.Add(new Debris { Radius = 0.1f, Mass = 2 });
        Run(scenes, 1);
        Assert.Equal(new Vector3(0, 1, 0), piece.Transform.Position);

        debris.Push(new Vector3(0, 4, 6));
        // Six frames: the upward push of 4 must still have the piece above its start at 1.
        Run(scenes, 0.1f);
        Assert.True(debris.IsFalling && piece.Transform.Position.Y > 1);

        Run(scenes, 5);
        Assert.False(debris.IsFalling);
        // At rest the centre lies one radius, 0.1, above the floor at height 0.
        Assert.Equal(0.1f, piece.Transform.Position.Y, 0.001f);
        Assert.InRange(piece.Transform.Position.Z, 1.5f, 6);
    }

    static void Run(SceneTree scenes, float seconds)
    {
        for (var frame = 0; frame < seconds * 60; frame++)
            scenes.Update(1 / 60f);
    }
}
