/*
 * Throws a piece off and puts it back, twice, since the second burst shows that a reset leaves the
 * piece ready to break again.
 */
using System.Numerics;
using Engine.Effects;
using Engine.Scenes;
using Game.ECS.Scripts;

namespace Game.ECS.Tests.Scenes;

public sealed class FractureTests
{
    [Fact]
    public void A_piece_flies_off_and_can_be_put_back()
    {
        var scenes = new SceneTree();
        var piece = new SceneObject("Piece", scenes.Root) { Active = false };
        piece.Transform.Position = new(1, 2, 3);
        var fracture = new Fracture { rigidbody = piece.Add<Debris>() };

        for (var burst = 0; burst < 2; burst++)
        {
            fracture.Break(new(0, 5, 0));
            for (var frame = 0; frame < 30; frame++)
                scenes.Update(1 / 60f);
            Assert.True(piece.ActiveInHierarchy && piece.Transform.Position.Y > 2.5f);

            fracture.ResetFracture();
            // A full second passes after the reset, so a piece that kept any of its motion would
            // have left its place.
            scenes.Update(1);
            Assert.Equal((new Vector3(1, 2, 3), Quaternion.Identity), (piece.Transform.Position, piece.Transform.Rotation));
        }
    }
}
