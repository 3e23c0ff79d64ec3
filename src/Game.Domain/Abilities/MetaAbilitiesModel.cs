namespace Game.Domain.Abilities;

/// <summary>One meta ability for each ability. The abilities are a parameter so that their model is created first.</summary>
public sealed class MetaAbilitiesModel(Lifetime lifetime, AbilitiesModel abilities, GameData gameData)
    : KeyedMultiInstanceModel<AbilityDef, AbilityData, MetaAbilityModel>(
        lifetime, abilities.Defs, gameData.Abilities.Lookup, AbilitiesModel.GetKey);
