/*
 * Keeps at most one shake per hero, as a component whose amplitude falls to zero over its
 * duration. An update first weakens the running shakes and then takes new requests, so a new shake
 * isn't weakened at once and reaches the cameras in the next update, when DieDown writes it.
 */
using Game.ECS.Components.Camera;
using Game.ECS.Components.Heroes;
using Game.ECS.Requests.Camera;
using Game.ECS.Systems.Time;

namespace Game.ECS.Systems.Camera;

/// <summary>Shakes the picture hard at first and then less and less. Shakes don't add up, and slow motion is calm.</summary>
public sealed class CameraShakeSystem : SystemBase
{
    const float Strongest = 2.5f;

    [Inject] readonly SlowMotionSystem slowMotion;
    [Inject] readonly ComponentStore<HeroCameraComponent> cameras;
    [Inject] readonly ComponentStore<CameraShakeComponent> shakes;
    [Inject] readonly RequestChannel<CameraShakeRequest> requests;

    Filter squad;

    public override void OnAwake() => squad = World.Filter.With<HeroCameraComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in squad)
            if (shakes.Has(hero))
                DieDown(hero, slowMotion.IsSlow ? float.PositiveInfinity : deltaTime);
        foreach (ref readonly var request in requests.Consume())
            foreach (var hero in squad)
                Start(hero, request);
    }

    public override void Dispose()
    {
        foreach (var hero in squad)
            if (shakes.Has(hero))
                DieDown(hero, float.PositiveInfinity);
    }

    void Start(Entity hero, in CameraShakeRequest request)
    {
        // The raw request is compared with the capped amplitude: against a running 2.5, a request
        // of 3 starts the time anew, and one of 2.5 is ignored.
        if (request.Duration > 0 && request.Amplitude > shakes.Get(hero).amplitude)
            shakes.Set(hero, new CameraShakeComponent { amplitude = MathF.Min(request.Amplitude, Strongest), duration = request.Duration });
    }

    void DieDown(Entity hero, float seconds)
    {
        ref var shake = ref shakes.Get(hero);
        // Scaling by the share of time left makes a straight decline: amplitude 2 over 1 second
        // gives 1.5 and then 1 in steps of 0.25. Infinite seconds give 0 and end the shake at
        // once.
        shake.amplitude *= MathF.Max(1 - seconds / shake.duration, 0);
        shake.duration -= seconds;

        ref readonly var camera = ref cameras.Get(hero);
        camera.coverCamera.Noise!.Amplitude = camera.aimCamera.Noise!.Amplitude = shake.amplitude;
        if (shake.duration <= 0)
            shakes.Remove(hero);
    }
}
