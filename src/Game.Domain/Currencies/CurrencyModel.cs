using Game.Domain.Boosts;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Currencies;

public sealed class CurrencyModel : Model<CurrencyDef, CurrencyData>
{
    readonly FormulaContext<BigDouble> ctx;
    readonly BoostCollection<CurrencyParameter> boosts;
    readonly Computed<bool> collectedOnce;
    readonly Computed<BigDouble> gpm;

    public CurrencyModel(Lifetime lifetime, CurrencyDef def, CurrencyData data, AppSharedNumberFormulaContext formulas) : base(lifetime, def, data)
    {
        ctx = new(lifetime, formulas);
        boosts = new(lifetime);
        collectedOnce = new(lifetime, () => TotalCollected > 0);
        gpm = new(lifetime, () => def.gpm.Calc(ctx));
    }

    public string Key => Def.key;

    public CurrencyCategory Category => Def.category;

    /// <summary>Whether screens leave out the fraction.</summary>
    public bool ViewInteger => Def.viewInteger;

    /// <summary>What the player has, as screens show it.</summary>
    public BigDouble ShownAmount => Show(Amount);

    /// <summary>Whether a lost mission still pays a share of the currency.</summary>
    public bool DropOnDefeat => Def.dropOnDefeat;

    public ProtectedBigDouble Amount => Data.Amount.Value;

    /// <summary>Everything that ever came in, whether it was spent or not.</summary>
    public ProtectedBigDouble TotalCollected => Data.TotalCollected.Value;

    public ProtectedBigDouble MaxAmount => boosts.GetValue(CurrencyParameter.MaxAmount);

    public bool HasMaxAmount => MaxAmount != 0;

    public bool IsMaxedOut => HasMaxAmount && Amount >= MaxAmount;

    public bool CollectedOnce => collectedOnce.Value;

    /// <summary>The income a minute, without playing.</summary>
    public BigDouble Gpm => gpm.Value;

    public override void Initialize()
    {
        base.Initialize();
        boosts.RegisterAdditiveValue(Lifetime, CurrencyParameter.MaxAmount, Def.maxAmount, BoostInfos.Initial);
    }

    /// <summary>Any amount of the currency as screens show it.</summary>
    public BigDouble Show(BigDouble amount) => ViewInteger ? BigDouble.Floor(amount) : amount;

    public bool IsEnough(BigDouble amount) => Amount >= amount;

    public bool IsEnoughCollected(BigDouble amount) => TotalCollected >= amount;

    /// <summary>The amount that a reward gives. Random amounts are drawn by <see cref="Drops.BuildCurrencyDropCommand"/>.</summary>
    public BigDouble BuildAmount(CurrencyDropDef dropDef) => dropDef.formulaAmount?.Calc(ctx) ?? dropDef.amount ?? 0;

    /// <summary>Gives the player as much as there is room for. Only commands may do that.</summary>
    public void AddAmount(BigDouble amount)
    {
        if (HasMaxAmount)
            Data.AddAmount(amount, MaxAmount);
        else
            Data.AddAmount(amount);
    }
}
