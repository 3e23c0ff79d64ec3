using Game.Domain.Boosts;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Abilities;

/// <summary>The abilities of all skills.</summary>
public sealed class AbilitiesModel : KeyedMultiInstanceModel<AbilityDef, AbilityData, AbilityModel>
{
    public AbilitiesModel(
        Lifetime lifetime, LookupCollection<AbilityDef> defs, LookupCollection<SkillDef> skillDefs, LookupCollection<AbilityCastDef> castDefs,
        GameData gameData)
        : this(lifetime, FindUsable(defs, skillDefs, castDefs), gameData) { }

    AbilitiesModel(Lifetime lifetime, LookupCollection<AbilityDef> usableDefs, GameData gameData)
        : base(lifetime, usableDefs, gameData.Abilities.Lookup, GetKey) =>
        Defs = usableDefs;

    /// <summary>The ability that the player casts with a hero's energy.</summary>
    public AbilityModel? FindActivatable(string heroKey) =>
        TryFind(heroKey, static (key, ability) => ability.IsActivatable && ability.OwnerKey == key, out var found) ? found : null;

    /// <summary>The rows of the table that can be used.</summary>
    public LookupCollection<AbilityDef> Defs { get; }

    /// <summary>A damaged save may have lost the skill. Such a record gets no model, like one without a key.</summary>
    internal static string GetKey(AbilityData record) => record.SkillGuid.Value == null ? null! : record.Key.Value;

    public List<AbilityModel> FindBySkill(string skillGuid) => [.. Values.Where(ability => ability.SkillGuid == skillGuid)];

    /// <summary>Lets the boosts of a row act on all abilities with a key until the lifetime ends, on each while the condition holds.</summary>
    public void RegisterBoost(
        string? key, Lifetime lifetime, AbilityBoostsDef boostsDef, FormulaContext<BigDouble> ctx, BoostInfo info,
        Func<AbilityModel, bool> stateEnabled) =>
        RegisterBoost(ability => ability.Key == key, lifetime, boostsDef, ctx, info, stateEnabled);

    /// <summary>Lets the boosts of a row act on all abilities of a hero or a kind of enemy until the lifetime ends, on each while the condition holds.</summary>
    public void RegisterBoostByOwner(
        string? ownerKey, Lifetime lifetime, AbilityBoostsDef boostsDef, FormulaContext<BigDouble> ctx, BoostInfo info,
        Func<AbilityModel, bool> stateEnabled) =>
        RegisterBoost(ability => ownerKey != null && ability.OwnerKey == ownerKey, lifetime, boostsDef, ctx, info, stateEnabled);

    // An ability that names a missing row would fail in the middle of a battle.
    static LookupCollection<AbilityDef> FindUsable(
        LookupCollection<AbilityDef> defs, LookupCollection<SkillDef> skillDefs, LookupCollection<AbilityCastDef> castDefs)
    {
        return defs.Only(IsUsable);

        bool IsUsable(AbilityDef def)
        {
            var name = $"The ability '{def.key}'";
            return NeededRow.IsKnown(name, def.skillKey, skillDefs)
                && NeededRow.IsKnown(name, def.cast, castDefs)
                && NeededRow.IsKnown<WeaponType>(name, def.customSelector?.weaponType, Enum.GetNames<WeaponType>().Contains)
                && def.SelectorKeys.All(selector => NeededRow.IsKnown<TargetSelectorDef>(name, selector, static key => TargetSelectors.Find(key) != null));
        }
    }

    void RegisterBoost(
        Predicate<AbilityModel> isMeant, Lifetime lifetime, AbilityBoostsDef boostsDef, FormulaContext<BigDouble> ctx, BoostInfo info,
        Func<AbilityModel, bool> stateEnabled) =>
        ProcessEach(lifetime, ability =>
        {
            if (isMeant(ability))
                ability.RegisterBoost(lifetime, boostsDef, ctx, info, new Computed<bool>(lifetime, () => stateEnabled(ability)));
        });
}
