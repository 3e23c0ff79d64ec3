namespace Game.ECS.Scripts;

/// <summary>Lets a thing swell for a moment, as if something had hit it from inside. Only the box of a <see cref="Systems.Summons.SummonPreviewSystem"/> does.</summary>
public sealed class ScalePunch : Component, IFrameUpdate
{
    const float Strength = 0.15f;
    const float Duration = 0.25f;

    // It grows in a third of the time and shrinks in the rest.
    const float Peak = Duration / 3;

    Vector3 scale;
    float passed = Duration;

    /// <summary>A further one ends the one before.</summary>
    public void Play()
    {
        Finish();
        (scale, passed) = (Transform.LocalScale, 0);
    }

    public void OnUpdate(float deltaTime)
    {
        if (passed >= Duration)
            return;
        passed += deltaTime;
        if (passed >= Duration)
            Transform.LocalScale = scale;
        else
            Transform.LocalScale = scale + new Vector3(Strength * (passed < Peak ? EaseIn(passed / Peak) : 1 - EaseIn((passed - Peak) / (Duration - Peak))));
    }

    protected override void OnDisable() => Finish();

    static float EaseIn(float part) => MathF.Pow(2, 10 * (part - 1));

    void Finish()
    {
        if (passed < Duration)
            (Transform.LocalScale, passed) = (scale, Duration);
    }
}
