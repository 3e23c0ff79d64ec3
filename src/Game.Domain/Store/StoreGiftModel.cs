/*
 * Works out the state of a gift from its definition, the saved time of its last collection and the
 * current time. ReadyTime adds the delay to that saved time, and readiness, remaining seconds and
 * progress follow from it. Availability is a separate matter: it comes from a condition formula
 * and takes no account of the wait.
 */
using Game.Domain.Currencies;
using Velmora.ExpressionParser;

namespace Game.Domain.Store;

/// <summary>Something that the store gives away, again and again.</summary>
public sealed class StoreGiftModel : Model<StoreGiftDef, StoreGiftData>
{
    [Inject] readonly CurrenciesModel currencies;

    readonly ITimeService time;
    readonly FormulaContext<BigDouble> ctx;
    readonly Computed<bool> isReady;
    readonly Computed<bool> isAvailable;

    public StoreGiftModel(
        Lifetime lifetime, StoreGiftDef def, StoreGiftData data, ITimeService time,
        AppSharedFormulaContext formulas, AppSharedNumberFormulaContext numberFormulas)
        : base(lifetime, def, data)
    {
        this.time = time;
        ctx = new(lifetime, numberFormulas);
        var predicateCtx = new FormulaContext<int>(lifetime, formulas);
        isReady = new(lifetime, () => !time.InFuture(ReadyTime));
        isAvailable = new(lifetime, () => def.conditionExpression.Holds(predicateCtx));
    }

    public string Key => Def.key;
    public string CurrencyKey => Def.currency;
    public CurrencyModel CurrencyModel => currencies.Get(CurrencyKey);
    /// <summary>
    /// Calculated on each read, so a change in what the formula reads shows at once.
    /// </summary>
    public BigDouble Amount => Def.amount.Calc(ctx);

    /// <summary>When it can be collected next.</summary>
    public GameTime ReadyTime => Data.LastCollect.Value.AddSeconds(Def.delaySeconds);

    public bool IsReady => isReady.Value;
    public bool IsAvailable => isAvailable.Value;
    /// <summary>
    /// Stays at 0 once the gift is ready. With a delay of 3600 seconds, 900 of them gone, it is
    /// 2700 and TimeProgress is 0.75.
    /// </summary>
    public double RemainingSeconds => Math.Max(0, (ReadyTime - time.Now).TotalSeconds);

    /// <summary>What is left of the waiting time, from 1 down to 0.</summary>
    public float TimeProgress => (float)(RemainingSeconds / Def.delaySeconds);
}
