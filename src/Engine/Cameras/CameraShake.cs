using Engine.Scenes;

namespace Engine.Cameras;

/// <summary>Shakes the cameras that are near when its object becomes active: an explosion, a giant's landing.</summary>
public sealed class CameraShake : Component, ILateFrameUpdate
{
    float age;

    /// <summary>Strength for a camera that is very near; see <see cref="CameraNoise.Amplitude"/>.</summary>
    public float Strength { get; set; } = 1;

    /// <summary>Seconds until it is over.</summary>
    public float Duration { get; set; } = 0.5f;

    /// <summary>Nobody farther away than this notices it, in metres.</summary>
    public float Reach { get; set; } = 40;

    /// <inheritdoc/>
    public void OnLateUpdate(float deltaTime) => age += deltaTime;

    /// <inheritdoc/>
    protected internal override void OnEnable() => age = 0;

    internal float StrengthAt(Vector3 place)
    {
        var (late, far) = (age / Duration, Vector3.Distance(place, Transform.Position) / Reach);
        return late < 1 && far < 1 ? Strength * (1 - late) * (1 - late) * (1 - far) : 0;
    }
}
