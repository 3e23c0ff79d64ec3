using Game.Domain.Abilities;

namespace Game.Domain.Events;

/// <summary>Why nothing was cast. The guid is that of the skill which was asked for, or of the ability which would have reacted.</summary>
public readonly record struct AbilityRejectEvent(string SkillGuid, AbilityCastAvailability Availability);
