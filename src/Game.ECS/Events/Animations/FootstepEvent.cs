/*
 * Carries a footstep's sound, as a string, and where it was made.
 */
namespace Game.ECS.Events.Animations;

public readonly record struct FootstepEvent(string Sound, Vector3 Position);
