/*
 * Follows skills from their rows to what the player sees: whether they are active, how far they
 * have grown and which requirement comes next. The fixture replaces the skill rows, begins a game
 * and teaches the skills, so every test starts with five of them. Tests move the hero through Grow
 * and then read the same live models again, because activity, skill level and the next step follow
 * the saved level, tier and burst.
 */
using Game.Domain.Heroes;
using Game.Domain.Skills;
using Game.Domain.Units;
using static Game.Domain.Skills.SkillUpgradeAvailability;

namespace Game.Domain.Tests.Skills;

public sealed class SkillTests : IDisposable
{
    const string John = CoreConstants.Heroes.John;

    /// <summary>
    /// The rows differ in what makes them grow: Throw by level, Aim by tier, Both by the two
    /// together, Fury by the burst and Bite by the level of a unit. The thresholds overlap on
    /// purpose of the order tests: Throw and Both share level 10, and Fury's 2 lies below Throw's
    /// 3.
    /// </summary>
    readonly PlayedGame game = new PlayedGame(
        ("skills",
            """
            ---
            key: "Throw"
            hero_key: "HeroAssaultJohn"
            levels: [3, 10, 20]
            ---
            key: "Aim"
            hero_key: "HeroAssaultJohn"
            tiers: [6, 8]
            ---
            key: "Both"
            hero_key: "HeroAssaultJohn"
            levels: [1, 10]
            tiers: [5, 7]
            ---
            key: "Fury"
            hero_key: "HeroAssaultJohn"
            burst_key: "HeroAssaultJohn"
            levels: [2, 30]
            ---
            key: "Bite"
            unit_key: "Desert_1_Unit_1"
            levels: [50]
            """),
        ("abilities", "")).Begin().TeachSkills();

    SkillsModel Skills => game.Get<SkillsModel>();

    HeroModel Hero => game.Hero(John);

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_skill_grows_with_the_level_and_the_tier_of_its_hero()
    {
        // The skill level is the number of thresholds reached, but at least 1, so a locked skill
        // already reads 1.
        Check("Throw", level: 1, tier: 5, isActive: false, skillLevel: 1, LockedByLevel(3));
        Check("Throw", level: 10, tier: 5, isActive: true, skillLevel: 2, RequireLevel(20));
        Check("Throw", level: 20, tier: 5, isActive: true, skillLevel: 3, MaxedOut());
        Check("Aim", level: 20, tier: 5, isActive: false, skillLevel: 1, LockedByTier(6));
        Check("Aim", level: 20, tier: 7, isActive: true, skillLevel: 1, RequireTier(8));
        Check("Aim", level: 20, tier: 8, isActive: true, skillLevel: 2, MaxedOut());
        // Levels and tiers add up: level 1 reaches one of [1, 10] and tier 7 reaches both of [5,
        // 7], which makes 3.
        Check("Both", level: 1, tier: 7, isActive: true, skillLevel: 3, RequireLevel(10));
        Check("Both", level: 10, tier: 5, isActive: true, skillLevel: 3, RequireTier(7));
        Check("Both", level: 10, tier: 7, isActive: true, skillLevel: 4, MaxedOut());
        // Bite belongs to a unit and is active although its next step still reads as locked until
        // level 50.
        Check("Bite", level: 1, tier: 5, isActive: true, skillLevel: 1, LockedByLevel(50));
    }

    [Fact]
    public void The_player_hears_which_skill_comes_next()
    {
        Grow(level: 1, tier: 5);
        // Fury's threshold of 2 is lower than 3, yet Throw is named: a burst skill is not counted
        // among those that wait for a hero level.
        Assert.Equal(SkillRequirements.ReachLvlToUnlock(3, "Throw"), Skills.GetLevelSkillRequirements(John));
        Assert.Equal(SkillRequirements.ReachTierToUnlock(6, "Aim"), Skills.GetTierSkillRequirements(John));

        // Of two skills that improve at level 10, the one that is first in the table is named.
        Grow(level: 3, tier: 6);
        Assert.Equal(SkillRequirements.ReachLvlToUpgrade(10, "Throw"), Skills.GetLevelSkillRequirements(John));
        // What waits for a level and for a tier at once is named among both.
        Assert.Equal(SkillRequirements.ReachTierToUpgrade(7, "Both"), Skills.GetTierSkillRequirements(John));
        // Tier 7 completes the tiers of Both, so the next tier step passes to Aim at 8.
        Grow(level: 3, tier: 7);
        Assert.Equal(SkillRequirements.ReachTierToUpgrade(8, "Aim"), Skills.GetTierSkillRequirements(John));

        Grow(level: 20, tier: 8);
        Assert.Equal(SkillRequirements.AllSkillsMaxed(), Skills.GetLevelSkillRequirements(John));
        // This hero has no skill in the rows above, and that reads the same as having them all at
        // their highest.
        Assert.Equal(SkillRequirements.AllSkillsMaxed(), Skills.GetTierSkillRequirements("Hero_Girl_17"));
    }

    [Fact]
    public void A_burst_skill_waits_for_the_tier_and_then_for_the_burst()
    {
        Grow(level: 50, tier: 5);
        // The 7 is not in Fury's row, whose levels count bursts. Hero level 50 is above both 2 and
        // 30 and still unlocks nothing.
        Assert.Equal(SkillRequirements.ReachTierToUnlockBurst(7, "Fury"), Skills.GetBurstSkillRequirements(John));
        Grow(level: 50, tier: 7);
        Assert.Equal(SkillRequirements.ReachBurstToUnlock(2, "Fury"), Skills.GetBurstSkillRequirements(John));
        game.Change(() => game.Data.Bursts.Get(John).Lvl.Value = 2);
        Assert.Equal(SkillRequirements.ReachBurstToUpgrade(30, "Fury"), Skills.GetBurstSkillRequirements(John));
        Assert.True(Find("Fury").IsActive);
    }

    [Fact]
    public void Every_owner_gets_each_skill_once()
    {
        Assert.Equal(["Throw", "Aim", "Both", "Fury", "Bite"], Skills.Values.Select(skill => skill.Key));
        // The fixture has taught the skills once already; a second run must find them and add
        // none.
        game.TeachSkills();
        Assert.Equal(5, Skills.Values.Count);
        // The guid is built from the kind of owner, the owner's own id, a random part and a
        // closing 0. A hero is named by guid here, a unit by key.
        Assert.Matches($"^hero_skill_{Hero.Guid}_[0-9a-f-]{{36}}_0$", Find("Throw").Guid);
        Assert.Matches("^unit_skill_Desert_1_Unit_1_[0-9a-f-]{36}_0$", Find("Bite").Guid);
        Assert.Equal(game.Get<UnitsModel>().Get("Desert_1_Unit_1").Damage, Find("Bite").Damage);

        game.Execute(new DestroySkillCommand(Find("Throw").Guid));
        Assert.DoesNotContain(Skills.Values, skill => skill.Key == "Throw");
        Assert.Empty(game.Errors);

        // Three bad commands leave two errors: an unknown unit is passed over silently. The count
        // stays at 4, which is the five skills less the destroyed Throw.
        game.Execute(new DestroySkillCommand("x"));
        game.Execute(new CreateHeroSkillCommand(Hero.Guid, "Trow"));
        game.Execute(new CreateUnitSkillCommand("nobody", "Bite"));
        Assert.Equal(["Invalid skill guid - x", "Invalid skill key - Trow"], game.Errors);
        Assert.Equal(4, Skills.Values.Count);
    }

    SkillModel Find(string key) => Skills.Values.First(skill => skill.Key == key);

    /// <summary>
    /// The level is kept in the squad slot and the tier with the hero, so the hero must stand in a
    /// slot or Slot is null here.
    /// </summary>
    void Grow(int level, int tier) => game.Change(() =>
    {
        Hero.Slot!.Data.Lvl.Value = level;
        Hero.Data.Tier.Value = tier;
    });

    void Check(string key, int level, int tier, bool isActive, int skillLevel, SkillUpgradeAvailability next)
    {
        Grow(level, tier);
        var skill = Find(key);
        // Comparing one tuple makes a failure show all three values at once.
        Assert.Equal((isActive, skillLevel, next), (skill.IsActive, skill.Lvl, skill.UpgradeAvailability));
    }
}
