namespace Engine.Animation;

/// <summary>What is said about a pose, part by part: first the parts of a body, then those bones that the moves call by name. Turns are in radians.</summary>
sealed class Stance(int parts)
{
    public static readonly int BodyParts = Enum.GetValues<PosePart>().Length;

    readonly Vector3[] values = new Vector3[parts];

    public ref Vector3 this[int part] => ref values[part];

    public ref Vector3 this[PosePart part] => ref values[(int)part];

    public void Clear() => Array.Clear(values);
}
