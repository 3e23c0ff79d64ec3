using Game.Domain.Currencies;
using Game.Domain.Locations;
using Velmora.ExpressionParser;

namespace Game.Domain.EndlessTowers;

/// A tower without a last floor. All towers share the floor that the player has reached.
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
        var predicateCtx = new FormulaContext<int>(lifetime, formulas);
        var ctx = new FormulaContext<BigDouble>(lifetime, numberFormulas);
        ctx.RegisterVariable("levelNumber", () => Level);
        ctx.RegisterVariable("isMultipleTenLevel", () => IsMultipleTenLevel ? 1 : 0);
        isUnlocked = new(lifetime, () => def.unlockCondition.Holds(predicateCtx));
        currencyRewards = new(lifetime, () => def.currencyDrops.Calc(ctx));
    }

    public string Key => Def.key;
    public string LocationKey => Def.locationKey;
    public LocationModel TowerLocation => locations.Get(LocationKey);

    /// Whether the next climb is in this tower.
    public bool IsSelected => Data.IsSelected.Value;

    public bool IsUnlocked => isUnlocked.Value;

    /// The floor.
    public int Level => gameData.EndlessTowers.Level.Value;

    public bool IsMultipleTenLevel => Level >= 1 && Level % 10 == 0;

    /// What this floor pays.
    public IReadOnlyDictionary<string, BigDouble> CurrencyRewards => currencyRewards.Value;
}
