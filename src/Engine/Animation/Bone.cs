namespace Engine.Animation;

/// <summary>A part of a skeleton that moves as one. In the resting pose no bone is turned.</summary>
public sealed record Bone(string Name, int Parent, Vector3 Joint)
{
    /// <summary>Where its loose end rests, from the joint. It swings behind when the figure moves; zero for a bone that does not.</summary>
    public Vector3 Hang { get; init; }

    /// <summary>How long it goes on swinging: 0 follows at once, 1 hardly comes to rest.</summary>
    public float Looseness { get; init; }

    /// <summary>Degrees a second about X, Y and Z: rotors and wheels.</summary>
    public Vector3 Spin { get; init; }

    /// <summary>Whether its parts are enlarged like those on its parent: a mask on a large head.</summary>
    public bool Grows { get; init; }
}
