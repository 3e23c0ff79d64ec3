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

    /// <summary>What the next level does that unlocks or improves a skill of the hero.</summary>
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
        // Tiers improve a skill also while it waits for another level, but none unlocks what has yet to reach its first level.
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

    /// <summary>The skills that the tables give to an owner and the saved game has yet to learn of.</summary>
    internal List<string> FindMissing(Func<SkillDef, bool> isOwned) =>
        [.. defs.Items.Where(def => isOwned(def) && !Values.Any(skill => skill.Key == def.key)).Select(static def => def.key)];

    /// <summary>Adds the record of a skill. The command that does it finds no model for it yet.</summary>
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

    // What is 0 has no next step of the kind that is asked for.
    SkillModel? FindNext(string heroKey, Func<SkillModel, bool> isMeant, Func<SkillModel, int> getNext) =>
        FindByHeroKey(heroKey)
            .Where(skill => isMeant(skill) && getNext(skill) > 0)
            .MinBy(getNext);
}
