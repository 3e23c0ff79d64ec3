using Game.Domain.Boosts;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Units;

/// <summary>The enemies of the running battle.</summary>
public sealed class AliveUnitsModel : KeyedMultiInstanceModel<UnitDef, AliveUnitData, AliveUnitModel>
{
    readonly Computed<AliveUnitModel[]> values;
    readonly Computed<int> aliveUnitsCount;

    public AliveUnitsModel(Lifetime lifetime, LookupCollection<UnitDef> defs, GameData gameData)
        : base(lifetime, defs, gameData.AliveUnits.Lookup, static record => record.Key.Value)
    {
        values = new(lifetime, () => [.. AllValues.Where(static unit => !unit.IsDisposed)]);
        aliveUnitsCount = new(lifetime, () => Values.Count(static unit => !unit.IsDead));
    }

    /// <summary>Everyone who came, also those who have left since.</summary>
    public ModelList<AliveUnitModel> AllValues => base.Values;

    /// <summary>Everyone who is there, dead or alive. The array is kept until someone comes or leaves: copy it before you change it.</summary>
    public new AliveUnitModel[] Values => values.Value;

    public int AliveUnitsCount => aliveUnitsCount.Value;

    public bool IsCivilianDead => Any(isCivilian: true, isDead: true);

    /// <summary>Whether anybody of this kind came, even if they have left since.</summary>
    public bool Any(bool isCivilian, bool isDead) => TryFind((isCivilian, isDead), static (wanted, unit) => (unit.IsCivilian, unit.IsDead) == wanted, out _);

    /// <summary>Lets the boosts of a row act on a unit until the lifetime ends, while the condition holds.</summary>
    public void RegisterBoost(
        string guid, Lifetime lifetime, UnitBoostsDef table, FormulaContext<BigDouble> ctx, BoostInfo info, Computed<bool> enabled)
    {
        if (TryGetByGuid(guid, out var unit))
            unit.RegisterBoost(lifetime, table, ctx, info, enabled);
    }
}
