namespace Game.ECS.Requests.Camera;

/// An amplitude of 1 is a grenade nearby. The shake dies down over its duration.
public readonly record struct CameraShakeRequest(float Amplitude, float Duration);
