/*
 * Carries the answer of SkillModel, which tests the locks first, then the next level, then the
 * next tier. Just the number that fits Type is set, and the other stays 0.
 */
namespace Game.Domain.Skills;

/// <summary>What a skill needs for its next improvement.</summary>
public readonly record struct SkillUpgradeAvailability(SkillUpgradeAvailabilityType Type, int NextLevel = 0, int NextTier = 0)
{
    public static SkillUpgradeAvailability LockedByLevel(int nextLevel) => new(SkillUpgradeAvailabilityType.LockedByLevel, NextLevel: nextLevel);

    public static SkillUpgradeAvailability LockedByTier(int nextTier) => new(SkillUpgradeAvailabilityType.LockedByTier, NextTier: nextTier);

    public static SkillUpgradeAvailability RequireTier(int nextTier) => new(SkillUpgradeAvailabilityType.RequireTier, NextTier: nextTier);

    public static SkillUpgradeAvailability RequireLevel(int nextLevel) => new(SkillUpgradeAvailabilityType.RequireLevel, NextLevel: nextLevel);

    public static SkillUpgradeAvailability MaxedOut() => new(SkillUpgradeAvailabilityType.MaxedOut);
}

/// <summary>
/// Locked cases give the first threshold, Require cases the next one. With levels 5 and 20 and no
/// tiers, a hero of level 3 gets LockedByLevel 5, one of level 8 RequireLevel 20, and one of level
/// 20 MaxedOut.
/// </summary>
public enum SkillUpgradeAvailabilityType
{
    LockedByLevel,
    LockedByTier,
    RequireTier,
    RequireLevel,
    MaxedOut,
}
