using Engine.Canvas.Art;
using Engine.Canvas.Pictures;
using Engine.Drawing;
using Engine.Effects;

namespace Engine.Canvas;

/// <summary>Sparks, stars or scraps of paper that fly over the canvas.</summary>
/// <remarks>
/// <code><![CDATA[
/// <particles amount="30" picture="effect/glow" glows="true" colours="white gold" breadth="12 24" stretch="0.06" speed="500 1200" drag="3"/>
/// <particles amount="12" picture="star" breadth="40 70" angle="-40 40" speed="700 1000" gravity="1600" spin="-200 200"/>
/// ]]></code>
/// The first ones are sparks, the second ones stars that are thrown up and fall. Without a picture they are scraps of paper.
/// Where each one is follows from its number and the time alone, so they need no memory.
/// </remarks>
public sealed class Particles : Element
{
    const float Degree = MathF.PI / 180;

    double start = double.NegativeInfinity;

    /// <summary>Makes particles that play as soon as they are shown.</summary>
    public Particles() => Add(new Starter());

    /// <summary>How many there are.</summary>
    public int Amount { get; set; } = 20;

    /// <summary>What each one looks like, if it is a picture.</summary>
    public Artwork? Picture { get; set; }

    /// <summary>Whether pictures add their light to what is behind them.</summary>
    public bool Glows { get; set; }

    /// <summary>Their colours, one after the other; without any they have the element's tint.</summary>
    public Colour[] Colours { get; set; } = [];

    /// <summary>How wide each one is, in units.</summary>
    public Between Breadth { get; set; } = 20;

    /// <summary>Size over the life, in parts of the full size.</summary>
    public Curve Growth { get; set; } = new(1);

    /// <summary>How solid they are over the life.</summary>
    public Curve Opacity { get; set; } = new(1, 1, 0);

    /// <summary>Seconds that each one lives.</summary>
    public Between Life { get; set; } = new(0.5f, 1);

    /// <summary>Seconds from the start until they appear.</summary>
    public float Delay { get; set; }

    /// <summary>Whether they come again and again. Then it looks from the first moment as if it had always been so.</summary>
    public bool Loops { get; set; }

    /// <summary>Whether they start each time they are shown.</summary>
    public bool PlaysAtOnce { get; set; } = true;

    /// <summary>The point of the element from which they come.</summary>
    public Vector2 Source { get; set; } = new(0.5f);

    /// <summary>How much of the element's width and height they come from, about that point.</summary>
    public Vector2 Room { get; set; }

    /// <summary>Where they fly, in degrees with the clock; 0 is up.</summary>
    public Between Angle { get; set; } = new(-180, 180);

    /// <summary>Units a second at first.</summary>
    public Between Speed { get; set; } = new(200, 600);

    /// <summary>How soon the air stops them: after 1 / drag seconds they have flown two thirds of their way.</summary>
    public float Drag { get; set; }

    /// <summary>How fast they fall, in units a second squared.</summary>
    public float Gravity { get; set; }

    /// <summary>How far they swing to and fro, in units.</summary>
    public float Sway { get; set; }

    /// <summary>Degrees a second that they turn.</summary>
    public Between Spin { get; set; }

    /// <summary>Stretches pictures along their flight by the distance that they fly in this many seconds.</summary>
    public float Stretch { get; set; }

    /// <summary>Whether any of them can be seen now, or will be after the delay.</summary>
    public bool IsPlaying => Canvas != null && Time < (Loops ? float.PositiveInfinity : Life.To);

    // Since they appeared.
    float Time => (float)(Canvas!.Clock.UnscaledTime - start) - Delay;

    /// <summary>Starts them anew.</summary>
    public void Play() => start = Canvas?.Clock.UnscaledTime ?? double.NegativeInfinity;

    /// <inheritdoc/>
    protected override void Paint(CanvasPainter painter)
    {
        base.Paint(painter);
        var time = Time;
        if (time < 0 || !IsPlaying)
            return;
        for (var i = 0; i < Amount; i++)
        {
            var life = Life.At(Spread(i, 0.7958));
            var lived = time / life + (Loops ? Spread(i, 0.5698) : 0);
            var round = MathF.Floor(lived);
            if (Loops || round == 0)
                Paint(painter, i + (int)round * Amount, lived - round, life);
        }
    }

    // Steps of an irrational length scatter more evenly than chance does.
    static float Spread(int number, double step) => (float)(number * step % 1);

    void Paint(CanvasPainter painter, int number, float part, float life)
    {
        var age = part * life;
        var flight = Flight.After(age, Drag);
        var (x, y) = MathF.SinCos(Angle.At(Spread(number, 0.6180)) * Degree);
        var speed = new Vector2(x, y) * Speed.At(Spread(number, 0.7320));
        var turn = Spread(number, 0.4142) * MathF.Tau + Spin.At(Spread(number, 0.3028)) * Degree * age;
        var from = Source + Room * (new Vector2(Spread(number, 0.7549), Spread(number, 0.1623)) - new Vector2(0.5f));
        var place = from * Frame.Size + speed * flight.Flown + new Vector2(Sway * MathF.Sin(turn), -Gravity * flight.Fallen);
        var size = Breadth.At(Spread(number, 0.3589)) * Growth.At(part);
        var colour = Colours.Length == 0 ? Tint : Colours[(int)(Spread(number, 0.6458) * Colours.Length)];
        colour = colour with { A = (byte)(colour.A * Math.Clamp(Opacity.At(part), 0, 1)) };

        if (Picture == null)
            PaintScrap(painter, place, turn, size, colour);
        else if (Stretch <= 0)
            PaintPicture(painter, Picture, place, turn, new Vector2(size), colour);
        else
        {
            var tail = (speed * flight.Slowed - new Vector2(0, Gravity * flight.Flown)) * Stretch;
            PaintPicture(painter, Picture, place - tail / 2, MathF.Atan2(tail.X, tail.Y), new Vector2(size, size + tail.Length()), colour);
        }
    }

    // Drawn at one size and scaled, for every other size would need a place of its own on the atlas.
    void PaintPicture(CanvasPainter painter, Artwork art, Vector2 place, float turn, Vector2 size, Colour colour)
    {
        var (transform, full) = (painter.Transform, Breadth.To);
        painter.Transform = Matrix3x2.CreateScale(size / full) * Matrix3x2.CreateRotation(-turn) * Matrix3x2.CreateTranslation(place) * transform;
        painter.Picture(art, new Rect(-full / 2, -full / 2, full, full), colour, Glows);
        painter.Transform = transform;
    }

    // Seen now from the front and now from the edge, as paper tumbles.
    static void PaintScrap(CanvasPainter painter, Vector2 middle, float turn, float size, Colour colour)
    {
        var along = new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * (size / 2);
        var across = new Vector2(-along.Y, along.X) * (0.65f * MathF.Cos(2 * turn));
        painter.Triangle(middle - along - across, middle + along - across, middle + along + across, colour, colour, colour);
        painter.Triangle(middle - along - across, middle + along + across, middle - along + across, colour, colour, colour);
    }

    sealed class Starter : ElementBehaviour
    {
        protected override void OnEnabled()
        {
            if (Element is Particles { PlaysAtOnce: true } particles)
                particles.Play();
        }
    }
}
