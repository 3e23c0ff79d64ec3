using Game.Domain.Boosts;
using Game.Domain.Currencies;
using Game.Domain.Heroes;
using Game.Domain.Stats;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Bursts;

/// A line of upgrades that a hero opens at a certain tier.
public sealed class BurstModel : Model<BurstDef, BurstData>
{
    const int MaxLvl = 40;

    [Inject] readonly HeroesModel heroes;
    [Inject] readonly CurrenciesModel currencies;

    readonly FormulaContext<BigDouble> ctx;
    readonly FormulaContext<BigDouble> previewCtx;
    readonly Atom<int> previewLvlIncrement = new(0);
    readonly Computed<HeroModel?> hero;
    readonly Computed<Dictionary<string, BigDouble>> price;

    public BurstModel(Lifetime lifetime, BurstDef def, BurstData data, AppSharedNumberFormulaContext formulas) : base(lifetime, def, data)
    {
        ctx = new(lifetime, formulas);
        ctx.RegisterVariable("n", () => Lvl);
        previewCtx = new(lifetime, formulas);
        previewCtx.RegisterVariable("n", () => Lvl + PreviewLvlIncrement);
        PreviewBoosts = new(lifetime, HeroModel.GetBoostOutputType);
        hero = new(lifetime, FindHero);
        price = new(lifetime, () => AtMaxLvl ? [] : def.price.Calc(ctx));
    }

    public string Key => Def.key;
    public HeroModel? Hero => hero.Value;
    public int Lvl => Data.Lvl.Value;

    /// The tier that the hero needs.
    public int UnlockTier => Def.unlockTier;

    public bool IsUnlocked => Hero?.Tier >= UnlockTier;
    public bool AtMaxLvl => Lvl >= MaxLvl;

    /// What the next level costs. At the highest one there is nothing to pay.
    public Dictionary<string, BigDouble> Price => price.Value;

    public bool IsEnoughCurrency => !currencies.TryFindShortage(Price, out _);
    public bool CanUpgrade => IsUnlocked && !AtMaxLvl && IsEnoughCurrency;

    /// How many levels ahead the preview looks.
    public int PreviewLvlIncrement
    {
        get => previewLvlIncrement.Value;
        set => previewLvlIncrement.Value = value;
    }

    /// What the burst alone gives at the level of the preview.
    public BoostCollection<HeroParameter> PreviewBoosts { get; }

    public override void Initialize()
    {
        base.Initialize();
        if (Def.hero is not { } boostsDef)
            return;
        heroes.RegisterBoostByKey(Key, Lifetime, boostsDef, ctx, BoostInfos.Burst, _ => IsUnlocked);
        boostsDef.ApplyTo(PreviewBoosts, Lifetime, previewCtx, BoostInfos.Burst);
    }

    /// What the burst gives now and at the level of the preview, a line for each parameter that passes the filter.
    public List<StatItemBoost> GetBoostsAttributes<TParameter>(BoostsBaseDef<TParameter>? boostsDef, Func<TParameter, bool> filter)
        where TParameter : struct, Enum =>
        StatItemBoost.Build(boostsDef, filter, ctx, previewCtx, BoostInfos.Level);

    HeroModel? FindHero() => heroes.GetByKey(Def.heroKey);
}
