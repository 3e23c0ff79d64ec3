using Game.Domain.Bursts;
using Game.Domain.Heroes;
using Game.Domain.Units;

namespace Game.Domain.Skills;

/// <summary>What a hero or a kind of enemy can do in battle besides shooting. It grows with the hero's level and tier, or with the hero's burst.</summary>
public sealed class SkillModel : Model<SkillDef, SkillData>
{
    readonly HeroesModel heroes;
    readonly UnitsModel units;
    readonly BurstsModel bursts;
    readonly Computed<HeroModel?> hero;
    readonly Computed<UnitModel?> unit;
    readonly Computed<int> nextLevelIndex;
    readonly Computed<int> nextTierIndex;
    readonly Computed<bool> isActive;
    readonly Computed<SkillUpgradeAvailability> upgradeAvailability;

    public SkillModel(Lifetime lifetime, SkillDef def, SkillData data, HeroesModel heroes, UnitsModel units, BurstsModel bursts)
        : base(lifetime, def, data)
    {
        this.heroes = heroes;
        this.units = units;
        this.bursts = bursts;
        hero = new(lifetime, FindHero);
        unit = new(lifetime, FindUnit);
        nextLevelIndex = new(lifetime, () => CountReached(Levels, IsBurst ? BurstLvl : HeroLvl));
        nextTierIndex = new(lifetime, () => CountReached(Tiers, HeroTier));
        isActive = new(lifetime, () => UnitKey != null || HasMinRequiredLvl && HasMinRequiredTier);
        upgradeAvailability = new(lifetime, FindUpgradeAvailability);
    }

    public string Guid => Data.Guid;
    public string Key => Def.key;
    public string? HeroKey => Def.heroKey;
    public string? UnitKey => Def.unitKey;
    public string? BurstKey => Def.burstKey;

    /// <summary>The levels that unlock the skill and then improve it.</summary>
    public IReadOnlyList<int> Levels => Def.levels;

    /// <summary>The tiers that do the same.</summary>
    public IReadOnlyList<int> Tiers => Def.tiers;

    /// <summary>Where screens show the skill among others. Of two that are ready, the higher one is cast.</summary>
    public int ViewOrder => Def.viewOrder;

    /// <summary>Whether the player wants the skill to be cast.</summary>
    public bool UseRequested => Data.UseRequested.Value;

    public bool IsBurst => BurstKey != null;
    public HeroModel? Hero => hero.Value;
    public UnitModel? Unit => unit.Value;
    public BurstModel Burst => bursts.Get(BurstKey!);
    public int HeroLvl => Hero?.Lvl ?? 0;
    public int HeroTier => Hero?.Tier ?? 0;
    public int BurstLvl => Burst.Lvl;
    public int BurstUnlockTier => Burst.UnlockTier;
    public bool IsTargetBurstUnlocked => BurstKey != null && bursts.TryGet(BurstKey, out var burst) && burst.IsUnlocked;
    public BigDouble Damage => Hero?.Damage ?? Unit?.Damage ?? 0;
    public BigDouble Health => Hero?.MaxHealth ?? Unit?.MaxHealth ?? 0;

    public int MinRequiredLvl => Levels.FirstOrDefault();
    public int MinRequiredTier => Tiers.FirstOrDefault();
    public bool HasMinRequiredLvl => (IsBurst ? BurstLvl : HeroLvl) >= MinRequiredLvl;
    public bool HasMinRequiredTier => HeroTier >= MinRequiredTier;

    /// <summary>Whether the skill can be used at all. Enemies have theirs from the start.</summary>
    public bool IsActive => isActive.Value;

    /// <summary>The place of the next level in <see cref="Levels"/>, or their number when all are reached.</summary>
    public int NextLevelIndex => nextLevelIndex.Value;

    /// <summary>The same in <see cref="Tiers"/>.</summary>
    public int NextTierIndex => nextTierIndex.Value;

    public int NextLevelIndexClamped => Math.Min(NextLevelIndex, Levels.Count - 1);
    public int NextTierIndexClamped => Math.Min(NextTierIndex, Tiers.Count - 1);

    /// <summary>One for each level and tier that is reached.</summary>
    public int Lvl => Math.Max(1, NextLevelIndex + NextTierIndex);

    public int MaxLvl => Math.Max(1, Levels.Count + Tiers.Count);
    public SkillUpgradeAvailability UpgradeAvailability => upgradeAvailability.Value;
    public bool AtMaxLvl => UpgradeAvailability.Type == SkillUpgradeAvailabilityType.MaxedOut;
    public bool UpgradesByLevel => Levels.Count > 0 && !IsBurst;
    public bool UpgradesByTier => Tiers.Count > 0 && !IsBurst;

    static int CountReached(IReadOnlyList<int> thresholds, int value)
    {
        var reached = 0;
        while (reached < thresholds.Count && thresholds[reached] <= value)
            reached++;
        return reached;
    }

    HeroModel? FindHero() => HeroKey == null ? null : heroes.GetByKey(HeroKey);

    UnitModel? FindUnit() => UnitKey == null ? null : units.Get(UnitKey);

    SkillUpgradeAvailability FindUpgradeAvailability()
    {
        if (NextLevelIndex == 0 && !HasMinRequiredLvl)
            return SkillUpgradeAvailability.LockedByLevel(MinRequiredLvl);
        if (NextTierIndex == 0 && !HasMinRequiredTier)
            return SkillUpgradeAvailability.LockedByTier(MinRequiredTier);
        if (NextLevelIndex < Levels.Count)
            return SkillUpgradeAvailability.RequireLevel(Levels[NextLevelIndex]);
        return NextTierIndex < Tiers.Count ? SkillUpgradeAvailability.RequireTier(Tiers[NextTierIndex]) : SkillUpgradeAvailability.MaxedOut();
    }
}
