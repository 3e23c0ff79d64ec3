/*
 * Registers, once in Initialize, the boosts that an ability's row gives to others: to its owner's
 * abilities, to one ability key or to one buff key. Each registration gets the giver's formula
 * context and this model's lifetime.
 */
using Game.Domain.Boosts;
using Game.Domain.Buffs;

namespace Game.Domain.Abilities;

/// <summary>What an ability does for other abilities and for buffs, as long as its skill is active.</summary>
public sealed class MetaAbilityModel(Lifetime lifetime, AbilityDef def, AbilityData data, AbilitiesModel abilities, AliveBuffsModel aliveBuffs)
    : Model<AbilityDef, AbilityData>(lifetime, def, data)
{
    public string Key => Def.key;
    public string Guid => Data.Guid;
    public AbilityModel Ability => abilities.GetByGuid(Guid);

    public override void Initialize()
    {
        base.Initialize();
        var giver = Ability;
        var ctx = giver.FormulaContext;
        // Without a target key metaBoosts goes by owner; with one, the next branch registers it
        // for that key instead, so the two never overlap.
        if (Def.metaAbilityKey == null && Def.metaBoosts != null)
            abilities.RegisterBoostByOwner(giver.OwnerKey, Lifetime, Def.metaBoosts, ctx, BoostInfos.Initial, IsActive);
        if (Def.metaAbilityKey != null && Def.metaBoosts != null)
            abilities.RegisterBoost(Def.metaAbilityKey, Lifetime, Def.metaBoosts, ctx, BoostInfos.Initial, IsActive);
        if (Def.metaAbilityKey != null && Def.metaReactBoosts != null)
            abilities.RegisterBoost(Def.metaAbilityKey, Lifetime, Def.metaReactBoosts, ctx, BoostInfos.Initial, IsActive);
        if (Def.metaBuffKey != null && Def.metaBuffBoosts != null)
            aliveBuffs.RegisterBoosts(Def.metaBuffKey, Lifetime, Def.metaBuffBoosts, ctx, BoostInfos.Initial, IsActive);

        // The receiver is ignored: only the giver's state counts, read anew at each call.
        bool IsActive<T>(T receiver) => giver.IsActive;
    }
}
