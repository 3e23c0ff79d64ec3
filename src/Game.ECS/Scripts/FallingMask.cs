using Engine.Effects;
using Engine.Figures;

namespace Game.ECS.Scripts;

/// <summary>Knocks the mask off the figure above it when its object becomes active. When the object is switched off, the figure wears its mask again.</summary>
public sealed class FallingMask : Component
{
    public Debris mask;

    /// <summary>Seen from the figure: to its right, up and ahead.</summary>
    public Vector3 push;

    protected override void OnEnable()
    {
        if (Object.Parent?.Get<Figure>() is not { } figure || !figure.TryGetSocket("Mask", out var place, out var turn))
            return;
        Transform.Place(place, turn);
        mask.Hold();
        // It goes to the side to which the head leans.
        var lean = Vector3.Dot(place - figure.Transform.Position, figure.Transform.Right);
        mask.Push(Vector3.Transform(push with { X = MathF.CopySign(push.X, lean) }, figure.Transform.Rotation));
    }
}
