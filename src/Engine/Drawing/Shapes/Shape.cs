namespace Engine.Drawing.Shapes;

/// <summary>One part of a mesh: a solid form with a place and a colour.</summary>
public abstract record Shape
{
    internal const float Degree = MathF.PI / 180;

    /// <summary>The middle of the part, in metres.</summary>
    public Vector3 At { get; set; }

    /// <summary>Turn about X, Y and Z in degrees.</summary>
    public Vector3 Turn { get; set; }

    /// <summary>Colour of the part.</summary>
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>How much single copies differ in brightness: 0.1 is a tenth up or down.</summary>
    public float Vary { get; set; }

    /// <summary>How sharply the part mirrors the sun, from 0 to 1.</summary>
    public float Gloss { get; set; }

    /// <summary>How much the part shines by itself, from 0 to 1.</summary>
    public float Glow { get; set; }

    /// <summary>Number of copies in a row.</summary>
    public int Count { get; set; } = 1;

    /// <summary>The way from one copy to the next.</summary>
    public Vector3 Step { get; set; }

    /// <summary>Turn from one copy to the next, in degrees.</summary>
    public Vector3 StepTurn { get; set; }

    /// <summary>Whether the same part stands on the other side too, mirrored left to right.</summary>
    public bool Mirrored { get; set; }

    internal void AddTo(MeshBuilder builder)
    {
        for (var i = 0; i < Count; i++)
        {
            var turn = (Turn + StepTurn * i) * Degree;
            var place = Matrix4x4.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z) * Matrix4x4.CreateTranslation(At + Step * i);
            AddCopy(builder, place);
            if (Mirrored)
                AddCopy(builder, place * Matrix4x4.CreateScale(-1, 1, 1));
        }
    }

    /// <summary>Adds the part around the origin.</summary>
    internal abstract void Build(MeshBuilder builder);

    void AddCopy(MeshBuilder builder, Matrix4x4 place)
    {
        builder.Surface = (Colour.Shade(1 + Vary * Chance(place.Translation)), Gloss, Glow);
        var mark = builder.Mark;
        Build(builder);
        builder.Move(mark, place);
    }

    // From -1 to 1, always the same at the same place.
    static float Chance(Vector3 place)
    {
        var wave = MathF.Sin(Vector3.Dot(place, new Vector3(127.1f, 311.7f, 74.7f))) * 43758.547f;
        return (wave - MathF.Floor(wave)) * 2 - 1;
    }
}
