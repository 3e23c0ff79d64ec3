using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Effects;

/// <summary>Makes the object's light flare up when the object becomes active, and fade.</summary>
public sealed class LightFlash : Component, ILateFrameUpdate
{
    Light? light;
    float strength;
    float age;

    /// <summary>Seconds until the light is out.</summary>
    public float Duration { get; set; } = 0.3f;

    /// <summary>Strength over that time, in parts of the light's own.</summary>
    public Curve Strength { get; set; } = new(1, 0.4f, 0.1f, 0);

    /// <inheritdoc/>
    public void OnLateUpdate(float deltaTime)
    {
        if (light is not { Enabled: true })
            return;
        age += deltaTime;
        light.Intensity = strength * Strength.At(age / Duration);
        light.Enabled = age < Duration;
    }

    /// <inheritdoc/>
    protected internal override void OnAwake()
    {
        light = Object.Get<Light>();
        strength = light?.Intensity ?? 0;
    }

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        age = 0;
        if (light != null)
            (light.Intensity, light.Enabled) = (strength * Strength.At(0), true);
    }
}
