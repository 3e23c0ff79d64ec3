/*
 * Keeps a particle as the values it was born with and works out its place, size and colour anew
 * for each drawing, so nothing here is moved from frame to frame. Of rolls the values, and the
 * caller then sets Born. If the spray does not follow its object, Leave must come next, once, to
 * carry the values into the world. AddTo then draws the particle from its age alone.
 */
namespace Engine.Effects;

/// <summary>What chance gave a particle at its birth. Everything later follows from this and its age.</summary>
struct Particle
{
    const float Degree = MathF.PI / 180;
    const float FloorHeight = 0.02f;

    public Spray Spray;
    public float Born;
    public float Life;
    /// <summary>
    /// In the effect's own space while the spray follows its object, in the world after Leave.
    /// Speed and Size change over with it.
    /// </summary>
    public Vector3 Place;
    public Vector3 Speed;
    public float Size;
    public float Turn;
    public float Spin;
    public float Tumble;
    public Vector4 Tint;

    // The age at which it comes to rest.
    float landing;

    public static Particle Of(Spray spray, Random chance)
    {
        // The cube root fills the ball evenly: an eighth of its volume lies within half the
        // radius, and the root of 1/8 is 0.5.
        var room = AnyDirection(chance) * (spray.OnSurface ? 1 : MathF.Cbrt(chance.NextSingle()));
        return new Particle
        {
            Spray = spray,
            Life = spray.Life.At(chance.NextSingle()),
            Place = spray.At + room * spray.Around,
            Speed = DirectionNear(spray.Towards, spray.Angle, chance) * spray.Speed.At(chance.NextSingle()) + room * spray.Outwards.At(chance.NextSingle()),
            Size = spray.Size.At(chance.NextSingle()),
            Turn = spray.Turn.At(chance.NextSingle()) * Degree,
            Spin = spray.Spin.At(chance.NextSingle()) * Degree,
            Tumble = spray.Tumble.At(chance.NextSingle()) * Degree,
            Tint = new Vector4(new Vector3(1 + spray.Vary * (chance.NextSingle() * 2 - 1)), 1),
            landing = float.PositiveInfinity,
        };
    }

    /// <summary>Leaves the effect's own space, to fly through the world by itself.</summary>
    public void Leave(in Matrix4x4 matrix, float scale, Vector3 place)
    {
        // FindLanding compares heights in the world, so it has to run after Place and Speed are
        // converted.
        Place = place;
        Speed = Vector3.TransformNormal(Speed, matrix);
        Size *= scale;
        if (Spray.Lands)
            landing = FindLanding();
    }

    public readonly void AddTo(QuadBatch batch, float age, in Matrix4x4 matrix, float scale)
    {
        var part = age / Life;
        // Movement and spin stop at the landing, but part still follows the full age, so a
        // particle at rest goes on fading.
        var resting = MathF.Min(age, landing);
        var (place, speed) = At(resting);
        var size = Size * Spray.Growth.At(part) / 2;
        if (Spray.Follows)
            (place, speed, size) = (Vector3.Transform(place, matrix), Vector3.TransformNormal(speed, matrix), size * scale);

        var (right, up) = Sides(resting, size, place, speed, batch);
        var colour = Spray.Colours.At(part) * Tint;
        colour.W *= Spray.Opacity.At(part);
        batch.Add(place, right, up, Spray.Form, QuadBatch.Shown(colour, Spray.Glow.At(part)));
    }

    static Vector3 AnyDirection(Random chance)
    {
        // Bands of equal height on a ball have equal area, so an even height favours no direction.
        var height = chance.NextSingle() * 2 - 1;
        var (x, z) = MathF.SinCos(chance.NextSingle() * MathF.Tau);
        var reach = MathF.Sqrt(1 - height * height);
        return new Vector3(x * reach, height, z * reach);
    }

    // A direction in a cone. All parts of its round end are equally likely.
    static Vector3 DirectionNear(Vector3 middle, float degrees, Random chance)
    {
        middle = Vector3.Normalize(middle);
        if (degrees <= 0)
            return middle;
        var along = float.Lerp(1, MathF.Cos(degrees * Degree), chance.NextSingle());
        // The cross product stands at right angles to the middle; its length is divided out below,
        // with a floor for nearly parallel directions.
        var aside = Vector3.Cross(middle, AnyDirection(chance));
        return middle * along + aside * (MathF.Sqrt(1 - along * along) / MathF.Max(aside.Length(), 1e-3f));
    }

    // Where it is at an age, and how fast it is there.
    readonly (Vector3 Place, Vector3 Speed) At(float age)
    {
        var flight = Flight.After(age, Spray.Drag);
        var (place, speed) = (Place + Speed * flight.Flown, Speed * flight.Slowed);
        place.Y -= Spray.Gravity * flight.Fallen;
        speed.Y -= Spray.Gravity * flight.Flown;
        if (Spray.Sway != 0)
        {
            // Turn shifts the swing for each particle, and the swing grows from 0 during the first
            // second, so that none jumps at birth.
            var (x, z) = MathF.SinCos(Turn + age * 2.5f);
            place += new Vector3(x, 0, z * 0.6f) * (Spray.Sway * MathF.Min(age, 1));
        }
        return (place, speed);
    }

    readonly float FindLanding()
    {
        // Rest may come up to a step late: at 3 m/s downwards, as much as 0.1 m lower.
        const float Step = 1 / 30f;
        for (var age = Step; age < Life; age += Step)
        {
            var (place, speed) = At(age);
            if (place.Y < FloorHeight && speed.Y < 0)
                return age;
        }
        return float.PositiveInfinity;
    }

    // From the middle to the edges.
    readonly (Vector3 Right, Vector3 Up) Sides(float age, float size, Vector3 place, Vector3 speed, QuadBatch batch)
    {
        if (Spray.Stretch > 0)
        {
            // At speed 10 a Stretch of 0.1 gives half a metre each way.
            var half = speed * (Spray.Stretch / 2);
            return (half, batch.SideOf(place, half, size * 2));
        }
        var (sine, cosine) = MathF.SinCos(Turn + Spin * age);
        var (x, y) = Spray.Flat ? (Vector3.UnitX, Vector3.UnitZ) : (batch.Right, batch.Up);
        // Tumbling only shortens the height: at 90 degrees it is 0, beyond that the picture is
        // mirrored.
        var height = Tumble == 0 ? size : size * MathF.Cos(Turn + Tumble * age);
        return ((x * cosine + y * sine) * size, (y * cosine - x * sine) * height);
    }
}
