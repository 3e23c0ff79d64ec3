namespace Engine.Effects;

/// <summary>One kind of particles of an effect: how many there are, where they come from, how they fly and what they look like.</summary>
/// <remarks>Places and directions stand in the object's own space: +Z is ahead, +Y up.</remarks>
public sealed record Spray
{
    /// <summary>Outline and shading.</summary>
    public ParticleForm Form { get; set; }

    /// <summary>How many appear at once.</summary>
    public int Burst { get; set; }

    /// <summary>How many appear in a second, as long as the effect goes on.</summary>
    public float Rate { get; set; }

    /// <summary>Seconds after the effect's start at which the first ones appear.</summary>
    public float Delay { get; set; }

    /// <summary>Seconds that a particle lives.</summary>
    public Between Life { get; set; } = 1;

    /// <summary>The middle of the room in which they appear.</summary>
    public Vector3 At { get; set; }

    /// <summary>How far that room reaches from its middle along X, Y and Z.</summary>
    public Vector3 Around { get; set; }

    /// <summary>Whether they appear only on the room's surface.</summary>
    public bool OnSurface { get; set; }

    /// <summary>Where they fly.</summary>
    public Vector3 Towards { get; set; } = Vector3.UnitY;

    /// <summary>How many degrees they may fly beside that direction; 180 is anywhere.</summary>
    public float Angle { get; set; }

    /// <summary>Metres a second at first.</summary>
    public Between Speed { get; set; }

    /// <summary>Metres a second away from the room's middle, on top of the other speed; below 0 they gather.</summary>
    public Between Outwards { get; set; }

    /// <summary>How soon the air stops them: after 1 / drag seconds they have flown two thirds of their way.</summary>
    public float Drag { get; set; }

    /// <summary>How fast they fall, in metres a second squared; below 0 they rise.</summary>
    public float Gravity { get; set; }

    /// <summary>How far they swing to and fro, in metres.</summary>
    public float Sway { get; set; }

    /// <summary>Whether they come to rest on the floor, which is at the world's height 0.</summary>
    public bool Lands { get; set; }

    /// <summary>Whether they move with the object after they appeared.</summary>
    public bool Follows { get; set; }

    /// <summary>Width in metres.</summary>
    public Between Size { get; set; } = 0.1f;

    /// <summary>Size over the life, in parts of the size.</summary>
    public Curve Growth { get; set; } = new(1);

    /// <summary>Colour over the life.</summary>
    public ColourCurve Colours { get; set; }

    /// <summary>How solid they are over the life.</summary>
    public Curve Opacity { get; set; } = new(1, 0);

    /// <summary>How much of the colour is light over the life: 1 adds to what is behind, 0 covers it.</summary>
    public Curve Glow { get; set; }

    /// <summary>How much single ones differ in brightness: 0.1 is a tenth up or down.</summary>
    public float Vary { get; set; }

    /// <summary>Whether the effect's tint colours them.</summary>
    public bool Tinted { get; set; } = true;

    /// <summary>Turn in degrees at first.</summary>
    public Between Turn { get; set; } = new(0, 360);

    /// <summary>Degrees a second that they turn.</summary>
    public Between Spin { get; set; }

    /// <summary>Degrees a second that they tumble, so that the camera sees them from the front and from the edge.</summary>
    public Between Tumble { get; set; }

    /// <summary>Draws them along their flight, as long as the distance that they fly in this many seconds.</summary>
    public float Stretch { get; set; }

    /// <summary>Whether they lie flat instead of turning to the camera.</summary>
    public bool Flat { get; set; }
}
