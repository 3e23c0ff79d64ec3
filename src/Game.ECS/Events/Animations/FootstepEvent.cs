namespace Game.ECS.Events.Animations;

public readonly record struct FootstepEvent(string sound, Vector3 position);
