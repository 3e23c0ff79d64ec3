namespace Game.ECS.Requests.Camera;

/// <summary>An amplitude of 1 is a grenade nearby. The shake dies down over its duration.</summary>
public readonly record struct CameraShakeRequest(float Amplitude, float Duration);
