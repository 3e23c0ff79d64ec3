using Engine.Reactive;
using Game.Domain.Boosts;
using Game.Domain.Buffs;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Velmora;

namespace Game.Domain.Abilities;

/// What an ability does for other abilities and for buffs, as long as its skill is active.
public sealed class MetaAbilityModel(Lifetime lifetime, AbilityDef def, AbilityData data, AbilitiesModel abilitiesModel, AliveBuffsModel aliveBuffsModel)
    : Model<AbilityDef, AbilityData>(lifetime, def, data)
{
    public string Key => Def.key;
    public string Guid => Data.Guid;
    public AbilityModel Ability => abilitiesModel.GetByGuid(Guid);

    public override void Initialize()
    {
        base.Initialize();
        var giver = Ability;
        if (Def.metaAbilityKey == null && Def.metaBoosts != null)
            abilitiesModel.RegisterBoostByOwner(giver.OwnerKey, Lifetime, Def.metaBoosts, giver.FormulaContext, BoostInfos.Initial, _ => giver.IsActive);
        if (Def.metaAbilityKey != null && Def.metaBoosts != null)
            abilitiesModel.RegisterBoost(Def.metaAbilityKey, Lifetime, Def.metaBoosts, giver.FormulaContext, BoostInfos.Initial, _ => giver.IsActive);
        if (Def.metaAbilityKey != null && Def.metaReactBoosts != null)
            abilitiesModel.RegisterBoost(Def.metaAbilityKey, Lifetime, Def.metaReactBoosts, giver.FormulaContext, BoostInfos.Initial, _ => giver.IsActive);
        if (Def.metaBuffKey != null && Def.metaBuffBoosts != null)
            aliveBuffsModel.RegisterBoosts(Def.metaBuffKey, Lifetime, Def.metaBuffBoosts, giver.FormulaContext, BoostInfos.Initial, _ => giver.IsActive);
    }
}
