namespace Engine.Cameras;

/// <summary>Lets a camera tremble like one that is held by hand, or hit.</summary>
public sealed class CameraNoise
{
    /// <summary>Strength: 0 holds still, 1 moves as far as the two sizes say.</summary>
    public float Amplitude { get; set; }

    /// <summary>How fast it trembles: 1 sways gently, 10 rattles.</summary>
    public float Frequency { get; set; } = 8;

    /// <summary>How far it moves right, up and ahead, in metres.</summary>
    public Vector3 Move { get; set; } = new(0.03f, 0.03f, 0);

    /// <summary>How far it turns about its own X, Y and Z, in degrees.</summary>
    public Vector3 Turn { get; set; } = new(0.5f, 0.5f, 0.3f);

    internal CameraView Shake(in CameraView view, float time)
    {
        if (Amplitude == 0)
            return view;
        var beat = time * Frequency;
        var turn = Turn * Wander(beat) * (Amplitude * MathF.PI / 180);
        return view with
        {
            Position = view.Position + Vector3.Transform(Move * Wander(beat + 100) * Amplitude, view.Rotation),
            Rotation = view.Rotation * Quaternion.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z),
        };
    }

    // Three numbers from -1 to 1 that change smoothly and never seem to repeat.
    static Vector3 Wander(float beat) => new(
        MathF.Sin(beat * 2.1f) * 0.6f + MathF.Sin(beat * 3.7f + 1.3f) * 0.4f,
        MathF.Sin(beat * 1.7f + 2.1f) * 0.6f + MathF.Sin(beat * 4.1f) * 0.4f,
        MathF.Sin(beat * 2.3f + 4.2f) * 0.6f + MathF.Sin(beat * 3.1f + 0.7f) * 0.4f);
}
