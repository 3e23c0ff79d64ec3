using Engine.Canvas.Sequences;

namespace Engine.Cameras;

/// <summary>How the view changes from one virtual camera to another.</summary>
public sealed record CameraBlend
{
    /// <summary>Name of the object whose camera is left; nothing stands for any.</summary>
    public string From { get; set; } = "";

    /// <summary>Name of the object whose camera is shown next; nothing stands for any.</summary>
    public string To { get; set; } = "";

    /// <summary>Length of the change; 0 cuts.</summary>
    public float Seconds { get; set; } = 0.5f;

    /// <summary>How the change spends its time.</summary>
    public Ease Ease { get; set; } = Ease.InOut;

    internal bool Fits(string from, string to) => (From.Length == 0 || From == from) && (To.Length == 0 || To == to);
}
