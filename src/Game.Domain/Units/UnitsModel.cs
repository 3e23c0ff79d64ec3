using Game.Domain.Boosts;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Units;

/// <summary>All kinds of enemies.</summary>
public sealed class UnitsModel(Lifetime lifetime, LookupCollection<UnitDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<UnitDef, UnitData, UnitModel>(lifetime, defs, gameData.Units.Lookup)
{
    /// <summary>The kinds that come in a group.</summary>
    public List<UnitModel> FindBySpawn(string spawnKey)
    {
        var found = new List<UnitModel>();
        foreach (var unit in Values)
            if (unit.Spawn == spawnKey)
                found.Add(unit);
        return found;
    }

    /// <summary>Lets the boosts of a row act on all kinds until the lifetime ends.</summary>
    public void RegisterBoostForAll(Lifetime lifetime, UnitBoostsDef table, FormulaContext<BigDouble> ctx, BoostInfo info) =>
        ProcessEach(lifetime, unit => unit.RegisterBoost(lifetime, table, ctx, info));
}
