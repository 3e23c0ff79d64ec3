/*
 * Carries the next skill's key with the one threshold that matters for it. Each factory sets the
 * number that belongs to its Type and fills the others with 1 or MIN_TIER, so read Type first to
 * know which number counts.
 */
using static Game.Domain.CoreConstants.Heroes;

namespace Game.Domain.Skills;

/// <summary>Which skill of a hero comes next, and what has to be reached for it.</summary>
public readonly record struct SkillRequirements(int ReachLvl, int ReachTier, int ReachBurstLvl, string NextSkillKey, SkillRequirementsType Type)
{
    /// <summary>
    /// A call with 10 gives ReachLvl 10, ReachTier MIN_TIER and ReachBurstLvl 1.
    /// </summary>
    public static SkillRequirements ReachLvlToUnlock(int reachLvl, string nextSkillKey) =>
        new(reachLvl, MIN_TIER, 1, nextSkillKey, SkillRequirementsType.ReachLvlToUnlock);

    public static SkillRequirements ReachLvlToUpgrade(int reachLvl, string nextSkillKey) =>
        new(reachLvl, MIN_TIER, 1, nextSkillKey, SkillRequirementsType.ReachLvlToUpgrade);

    public static SkillRequirements ReachTierToUnlock(int reachTier, string nextSkillKey) =>
        new(1, reachTier, 1, nextSkillKey, SkillRequirementsType.ReachTierToUnlock);

    public static SkillRequirements ReachTierToUpgrade(int reachTier, string nextSkillKey) =>
        new(1, reachTier, 1, nextSkillKey, SkillRequirementsType.ReachTierToUpgrade);

    /// <summary>
    /// The number is a level of the burst and goes into ReachBurstLvl, not into the hero's level.
    /// </summary>
    public static SkillRequirements ReachBurstToUnlock(int reachBurst, string nextSkillKey) =>
        new(1, MIN_TIER, reachBurst, nextSkillKey, SkillRequirementsType.ReachBurstToUnlock);

    public static SkillRequirements ReachBurstToUpgrade(int reachBurst, string nextSkillKey) =>
        new(1, MIN_TIER, reachBurst, nextSkillKey, SkillRequirementsType.ReachBurstToUpgrade);

    /// <summary>
    /// The numbers are the same as from ReachTierToUnlock; only Type tells the two apart.
    /// </summary>
    public static SkillRequirements ReachTierToUnlockBurst(int reachTier, string nextSkillKey) =>
        new(1, reachTier, 1, nextSkillKey, SkillRequirementsType.ReachTierToUnlockBurst);

    /// <summary>
    /// NextSkillKey isn't nullable, so a fixed key fills it. It names no skill to come, and Type
    /// has to be checked before the key is used.
    /// </summary>
    public static SkillRequirements AllSkillsMaxed() => new(1, MIN_TIER, 1, CoreConstants.Skills.DEADLY_BLOW, SkillRequirementsType.AllSkillsMaxed);
}

public enum SkillRequirementsType
{
    ReachLvlToUnlock,
    ReachLvlToUpgrade,
    ReachTierToUnlock,
    ReachTierToUpgrade,
    ReachBurstToUnlock,
    ReachBurstToUpgrade,
    ReachTierToUnlockBurst,
    AllSkillsMaxed,
}
