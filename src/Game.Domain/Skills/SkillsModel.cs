using Engine.Hosting;
using Velmora.UserData;

namespace Game.Domain.Skills;

/// <summary>The skills of all heroes and of all kinds of enemies.</summary>
public sealed class SkillsModel : KeyedMultiInstanceModel<SkillDef, SkillData, SkillModel>
{
    readonly LookupCollection<SkillDef> defs;
    readonly UdDict<SkillData> records;

    public SkillsModel(Lifetime lifetime, LookupCollection<SkillDef> defs, GameData gameData)
        : base(lifetime, defs, gameData.Skills.Lookup, static record => record.Key.Value)
    {
        this.defs = defs;
        records = gameData.Skills.Lookup;
    }

    public List<SkillModel> FindByHeroKey(string heroKey) => [.. Values.Where(skill => skill.HeroKey == heroKey)];

    /// <summary>The skills that a hero has besides the one of the burst, in the order in which screens show them.</summary>
    public IEnumerable<SkillModel> FindOrdinary(string heroKey) => FindByHeroKey(heroKey).Where(static skill => !skill.IsBurst).OrderBy(static skill => skill.ViewOrder);

    /// <summary>The skill that grows with a burst.</summary>
    public SkillModel? FindByBurst(string burstKey) => TryFind(burstKey, static (key, skill) => skill.BurstKey == key, out var found) ? found : null;

    /// <summary>The next level that unlocks or improves a skill of the hero, and which of the two it does.</summary>
    public SkillRequirements GetLevelSkillRequirements(string heroKey)
    {
        var next = FindNext(heroKey, static skill => skill.UpgradesByLevel, static skill => skill.UpgradeAvailability.NextLevel);
        return next switch
        {
            null => SkillRequirements.AllSkillsMaxed(),
            { IsActive: true } => SkillRequirements.ReachLvlToUpgrade(next.UpgradeAvailability.NextLevel, next.Key),
            _ => SkillRequirements.ReachLvlToUnlock(next.UpgradeAvailability.NextLevel, next.Key),
        };
    }

    /// <summary>The same for tiers.</summary>
    public SkillRequirements GetTierSkillRequirements(string heroKey)
    {
        // A tier can improve a skill that still waits for a level, but it can't unlock a skill before its first level is reached.
        var next = FindNext(heroKey, static skill => skill.UpgradesByTier && skill.HasMinRequiredLvl, GetNextTier);
        return next switch
        {
            null => SkillRequirements.AllSkillsMaxed(),
            { IsActive: true } => SkillRequirements.ReachTierToUpgrade(GetNextTier(next), next.Key),
            _ => SkillRequirements.ReachTierToUnlock(GetNextTier(next), next.Key),
        };

        static int GetNextTier(SkillModel skill) => skill.Tiers.ElementAtOrDefault(skill.NextTierIndex);
    }

    /// <summary>The same for the skills that grow with the hero's burst.</summary>
    public SkillRequirements GetBurstSkillRequirements(string heroKey)
    {
        var next = FindNext(heroKey, static skill => skill.IsBurst, static skill => skill.UpgradeAvailability.NextLevel);
        return next switch
        {
            null => SkillRequirements.AllSkillsMaxed(),
            { IsTargetBurstUnlocked: false } => SkillRequirements.ReachTierToUnlockBurst(next.BurstUnlockTier, next.Key),
            { IsActive: true } => SkillRequirements.ReachBurstToUpgrade(next.UpgradeAvailability.NextLevel, next.Key),
            _ => SkillRequirements.ReachBurstToUnlock(next.UpgradeAvailability.NextLevel, next.Key),
        };
    }

    /// <summary>The skills that an owner has in the tables and not yet in the saved game.</summary>
    internal List<string> FindMissing(Func<SkillDef, bool> isOwned) =>
        [.. defs.Items.Where(def => isOwned(def) && !Values.Any(skill => skill.Key == def.key)).Select(static def => def.key)];

    /// <summary>Adds the record of a skill. Its model exists only after the command that calls this.</summary>
    internal void Create(string owner, string skillKey)
    {
        if (!defs.TryGet(skillKey, out var def))
        {
            Log.Error("Invalid skill key - " + skillKey);
            return;
        }
        var count = Values.Count(skill => skill.Key == skillKey);
        records.Create($"{owner}_{Guid.NewGuid()}_{count}").Key.Value = def.key;
    }

    // getNext answers 0 for a skill without a next step.
    SkillModel? FindNext(string heroKey, Func<SkillModel, bool> isMeant, Func<SkillModel, int> getNext) =>
        FindByHeroKey(heroKey)
            .Where(skill => isMeant(skill) && getNext(skill) > 0)
            .MinBy(getNext);
}
