namespace Engine.Animation;

/// <summary>Where a weapon is held and leant on, in its own space: +Z is where it shoots.</summary>
public readonly record struct WeaponHold(Vector3 Grip, Vector3 Fore, Vector3 Stock, Vector3 Magazine);
