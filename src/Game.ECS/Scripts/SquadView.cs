using Engine.Cameras;
using Engine.Hosting;

namespace Game.ECS.Scripts;

/// <summary>Puts a hero's camera where it shows the whole squad, whoever in the row carries it. A small squad gets a longer lens, and so larger enemies.</summary>
public sealed class SquadView : Component
{
    /// <summary>Seen from the middle of the row.</summary>
    public Vector3 place;

    /// <summary>How far the camera leans to its own hero, from 0 to 1.</summary>
    public float sway;

    /// <summary>Metres to be seen beside the outermost hero.</summary>
    public float margin;

    public float narrowestFieldOfView;

    /// <summary>Metres to be seen on either side of a hero who watches a court.</summary>
    public float courtHalfWidth;

    /// <summary>Where the heroes' feet are in the picture: 0 is its lower edge, 1 its upper one.</summary>
    public float feetLine;

    /// <summary>Shows a row that reaches so many metres to either side of the street's middle.</summary>
    public void Frame(float halfWidth) => Frame(middle: 0, halfWidth);

    /// <summary>Shows a hero who may stand anywhere, and who has to see enemies walking about on both sides.</summary>
    public void FrameCourt() => Frame(Object.Parent!.Transform.Position.X, courtHalfWidth);

    void Frame(float middle, float halfWidth)
    {
        var hero = Object.Parent!.Transform.Position;
        var halfHeight = MathF.Max(
            (halfWidth + margin) / place.Length() * PortraitColumn.Size.Y / PortraitColumn.Size.X,
            MathF.Tan(float.DegreesToRadians(narrowestFieldOfView / 2)));
        var tilt = MathF.Atan2(place.Y, -place.Z) - MathF.Atan((1 - 2 * feetLine) * halfHeight);

        Transform.Place(hero with { X = float.Lerp(middle, hero.X, sway) } + place, Quaternion.CreateFromYawPitchRoll(0, tilt, 0));
        Object.Get<VirtualCamera>()!.FieldOfView = Object.Get<Camera>()!.FieldOfView = float.RadiansToDegrees(2 * MathF.Atan(halfHeight));
    }
}
