using Engine.Hosting;
using Game.Domain.Currencies;
using Game.Domain.Tutorials;
using Velmora.ExpressionParser;

namespace Game.Domain.Heroes;

/// <summary>A place of the squad. It keeps its level when another hero takes it.</summary>
public sealed class SquadSlotModel : Model<SquadSlotDef, SquadSlotData>
{
    [Inject] readonly CurrenciesModel currenciesModel;
    [Inject] readonly SquadSlotsModel squadSlotsModel;
    [Inject] readonly TutorialsModel tutorialsModel;

    readonly FormulaContext<BigDouble> ctx;
    readonly Computed<Dictionary<string, BigDouble>> price;
    readonly Computed<HeroLevelUpAvailability> levelUpAvailability;

    public SquadSlotModel(Lifetime lifetime, SquadSlotDef def, SquadSlotData data, AppSharedNumberFormulaContext formulaContext)
        : base(lifetime, def, data)
    {
        ctx = new(lifetime, formulaContext);
        ctx.RegisterVariable("n", () => Lvl);
        price = new(lifetime, () => def.price.Calc(ctx));
        levelUpAvailability = new(lifetime, FindLevelUpAvailability);
    }

    public string Key => Def.key;
    public int Lvl => Data.Lvl.Value;
    public int MaxLvl => 250;
    public bool AtMaxLevel => Lvl >= MaxLvl;
    public string? HeroGuid => Data.HeroGuid.Value;
    public bool IsOccupied => HeroGuid != null;
    public int MinimumSquadLvl => squadSlotsModel.MinimumLvl;

    /// <summary>What the next level costs, by currency.</summary>
    public Dictionary<string, BigDouble> Price => price.Value;

    public HeroLevelUpAvailability LevelUpAvailability => levelUpAvailability.Value;

    /// <summary>Whether the player can raise the level now and has been shown how.</summary>
    public bool IsLevelUpAvailable =>
        IsOccupied && LevelUpAvailability.Type == HeroLevelUpAvailabilityType.Available && tutorialsModel.Upgrades.IsCompletedOrActive;

    /// <summary>Whether the level can rise now. Otherwise the log says why; of a price that is too high only if it was to be paid.</summary>
    internal bool AllowsLevelUp(bool reportsShortage)
    {
        var type = LevelUpAvailability.Type;
        if (type == HeroLevelUpAvailabilityType.MaxedOut)
            Log.Error($"Hero {HeroGuid} is at max level");
        else if (type == HeroLevelUpAvailabilityType.NotEnoughCurrency && reportsShortage)
            Log.Error("Not enough currency");
        return type == HeroLevelUpAvailabilityType.Available;
    }

    HeroLevelUpAvailability FindLevelUpAvailability()
    {
        if (Math.Abs(MinimumSquadLvl - Lvl) >= CoreConstants.Heroes.MAX_MIN_LEVEL_RANGE)
            return HeroLevelUpAvailability.RequireLevelRange();
        if (currenciesModel.TryFindShortage(Price, out var currency))
            return HeroLevelUpAvailability.NotEnoughCurrency(currency, Price[currency]);
        return AtMaxLevel ? HeroLevelUpAvailability.MaxedOut() : HeroLevelUpAvailability.Available();
    }
}
