using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>The scene's depth as the sun sees it. What never moves is drawn once, and copied from then on to where something moved over it.</summary>
sealed class ShadowMap(int size) : IDisposable
{
    // Shadows farther from the camera than this would only be a shimmer.
    const float Reach = 60;

    // Whatever stands this far towards the sun still throws its shadow into the picture.
    const float CasterReach = 40;

    // Room around what must be seen, so that the sun's eye can stay where it is while the camera moves.
    const float Margin = 0.08f;
    const float MostRoom = 1.8f;

    // A figure that has fallen lies partly outside of the ball in which it stood.
    const float Reaching = 1.6f;

    readonly DepthPicture all = new(size);
    readonly DepthPicture still = new(size);

    // Where the last frame drew what moves, in texels.
    readonly List<Box> touched = [];
    Vector3 direction;
    Box seen;
    int? stillScene;

    public Texture2D Depth => all.Depth;

    public Vector2 Texel => Vector2.One / size;

    /// <summary>Metres of the world that share one texel, along the longer side.</summary>
    public float TexelWidth => MathF.Max(seen.High.X - seen.Low.X, seen.High.Y - seen.Low.Y) / size;

    /// <summary>Takes the world to the picture, which runs from 0 to 1 in all directions.</summary>
    public Matrix4x4 FromWorld => Sun.ToPicture * Matrix4x4.CreateScale(0.5f) * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0.5f);

    /// <summary>The place from which the sun looks now.</summary>
    public Eye Sun { get; private set; }

    /// <summary>Places the sun's eye so that it sees the part of the world that the camera sees and that has something in it.</summary>
    public void Look(Vector3 sunDirection, Eye camera, Vector3 cameraPosition, Vector3 low, Vector3 high)
    {
        var up = MathF.Abs(sunDirection.Z) > 0.99f ? Vector3.UnitY : Vector3.UnitZ;
        var view = Matrix4x4.CreateLookToLeftHanded(Vector3.Zero, sunDirection, up);
        var needed = Needed(view, camera, cameraPosition, low, high);
        if (sunDirection == direction && seen.Contains(needed) && seen.Area < needed.Area * MostRoom)
            return;

        direction = sunDirection;
        seen = needed.Larger(Margin);
        var projection = Matrix4x4.CreateOrthographicOffCenterLeftHanded(seen.Low.X, seen.High.X, seen.Low.Y, seen.High.Y, seen.Low.Z - CasterReach, seen.High.Z + 1);
        Sun = new Eye(view, projection);
        stillScene = null;
    }

    /// <summary>Begins to draw what never moves, unless that is already known for this scene. The number stands for all that throws shadows.</summary>
    public bool BeginStill(int scene)
    {
        if (stillScene == scene)
            return false;
        stillScene = scene;
        TouchAll();
        still.Begin();
        Sun.Begin();
        return true;
    }

    public void EndStill()
    {
        Sun.End();
        still.End();
    }

    /// <summary>Begins to draw what moves, on top of what does not.</summary>
    public void Begin(bool hasStill)
    {
        all.Begin(isEmpty: !hasStill);
        if (hasStill)
        {
            foreach (var box in touched)
                all.Copy(still, (int)box.Low.X, (int)box.Low.Y, (int)MathF.Ceiling(box.High.X), (int)MathF.Ceiling(box.High.Y));
            touched.Clear();
        }
        else
            TouchAll();
        Sun.Begin();
    }

    /// <summary>Tells that something that moves will be drawn within a ball: there it is wiped away before the next frame. False if the sun doesn't see it.</summary>
    public bool Touch(Vector3 middle, float radius)
    {
        if (!Sun.Sees(middle, radius))
            return false;
        var place = Vector3.Transform(middle, FromWorld) * size;
        var reach = new Vector3(radius * Reaching * size) / (seen.High - seen.Low);
        Touch(new Box { Low = Vector3.Max(place - reach, Vector3.Zero), High = Vector3.Min(place + reach, new Vector3(size)) });
        return true;
    }

    public void End()
    {
        Sun.End();
        all.End();
    }

    public void Dispose()
    {
        all.Dispose();
        still.Dispose();
    }

    void TouchAll()
    {
        touched.Clear();
        touched.Add(new Box { Low = Vector3.Zero, High = new Vector3(size) });
    }

    // One copy costs less than two as long as it holds no more texels.
    void Touch(Box box)
    {
        for (var i = touched.Count - 1; i >= 0; i--)
            if (touched[i].With(box) is var both && both.Area <= touched[i].Area + box.Area)
            {
                touched.RemoveAt(i);
                box = both;
                i = touched.Count;
            }
        touched.Add(box);
    }

    static Box Needed(Matrix4x4 view, Eye camera, Vector3 cameraPosition, Vector3 low, Vector3 high)
    {
        var inPicture = new Box();
        Matrix4x4.Invert(camera.ToPicture, out var toWorld);
        for (var corner = 0; corner < 8; corner++)
        {
            var point = Vector4.Transform(new Vector4((corner & 1) * 2 - 1, (corner & 2) - 1, (corner & 4) / 2 - 1, 1), toWorld);
            var away = new Vector3(point.X, point.Y, point.Z) / point.W - cameraPosition;
            inPicture.Add(Vector3.Transform(cameraPosition + away * MathF.Min(1, Reach / away.Length()), view));
        }
        var filled = new Box();
        for (var corner = 0; corner < 8; corner++)
            filled.Add(Vector3.Transform(new Vector3((corner & 1) == 0 ? low.X : high.X, (corner & 2) == 0 ? low.Y : high.Y, (corner & 4) == 0 ? low.Z : high.Z), view));

        var from = Vector3.Max(inPicture.Low, filled.Low);
        return new Box { Low = from, High = from + Vector3.Max(Vector3.One, Vector3.Min(inPicture.High, filled.High) - from) };
    }

    struct Box()
    {
        public Vector3 Low = new(float.MaxValue);
        public Vector3 High = new(float.MinValue);

        public readonly float Area => (High.X - Low.X) * (High.Y - Low.Y);

        public void Add(Vector3 point) => (Low, High) = (Vector3.Min(Low, point), Vector3.Max(High, point));

        public readonly Box With(Box other) => new() { Low = Vector3.Min(Low, other.Low), High = Vector3.Max(High, other.High) };

        public readonly bool Contains(Box other) => Vector3.Min(Low, other.Low) == Low && Vector3.Max(High, other.High) == High;

        public readonly Box Larger(float part) => new() { Low = Low - (High - Low) * part, High = High + (High - Low) * part };
    }
}
