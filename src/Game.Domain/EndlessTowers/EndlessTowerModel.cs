/*
 * Joins a tower's table row and saved record with the floor, which lives in GameData and not in
 * the tower. The unlock condition and the rewards are computed from the row's formulas, each
 * through its own context. A change of floor therefore concerns every tower, while being selected
 * belongs to one record.
 */
using Game.Domain.Currencies;
using Game.Domain.Locations;
using Velmora.ExpressionParser;

namespace Game.Domain.EndlessTowers;

/// <summary>A tower without a last floor. All towers share the floor that the player has reached.</summary>
public sealed class EndlessTowerModel : Model<EndlessTowerDef, EndlessTowerData>
{
    [Inject] readonly LocationsModel locations;
    [Inject] readonly GameData gameData;

    readonly Computed<bool> isUnlocked;
    readonly Computed<Dictionary<string, BigDouble>> currencyRewards;

    public EndlessTowerModel(
        Lifetime lifetime, EndlessTowerDef def, EndlessTowerData data, AppSharedFormulaContext formulas, AppSharedNumberFormulaContext numberFormulas)
        : base(lifetime, def, data)
    {
        // Conditions are worked out in whole numbers and rewards in BigDouble, hence two contexts.
        // The floor variables below are registered only for the rewards.
        var predicateCtx = new FormulaContext<int>(lifetime, formulas);
        var ctx = new FormulaContext<BigDouble>(lifetime, numberFormulas);
        ctx.RegisterVariable("levelNumber", () => Level);
        // Formulas work with numbers, so the flag becomes 1 or 0: floor 20 gives 1 and floor 21
        // gives 0.
        ctx.RegisterVariable("isMultipleTenLevel", () => IsMultipleTenLevel ? 1 : 0);
        isUnlocked = new(lifetime, () => def.unlockCondition.Holds(predicateCtx));
        currencyRewards = new(lifetime, () => def.currencyDrops.Calc(ctx));
    }

    public string Key => Def.key;
    public string LocationKey => Def.locationKey;
    public LocationModel TowerLocation => locations.Get(LocationKey);

    /// <summary>Whether the next climb is in this tower.</summary>
    public bool IsSelected => Data.IsSelected.Value;

    public bool IsUnlocked => isUnlocked.Value;

    /// <summary>The floor.</summary>
    public int Level => gameData.EndlessTowers.Level.Value;

    /// <summary>
    /// The lower bound keeps floor 0 out, since 0 % 10 is also 0.
    /// </summary>
    public bool IsMultipleTenLevel => Level >= 1 && Level % 10 == 0;

    /// <summary>What this floor pays.</summary>
    public IReadOnlyDictionary<string, BigDouble> CurrencyRewards => currencyRewards.Value;
}
