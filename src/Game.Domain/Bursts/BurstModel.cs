using Game.Domain.Boosts;
using Game.Domain.Currencies;
using Game.Domain.Heroes;
using Game.Domain.Stats;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Bursts;

/// <summary>A line of upgrades that a hero opens at a certain tier.</summary>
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

    /// <summary>The tier that the hero needs.</summary>
    public int UnlockTier => Def.unlockTier;

    public bool IsUnlocked => Hero?.Tier >= UnlockTier;
    public bool AtMaxLvl => Lvl >= MaxLvl;

    /// <summary>What the next level costs. At the highest one there is nothing to pay.</summary>
    public Dictionary<string, BigDouble> Price => price.Value;

    public bool IsEnoughCurrency => !currencies.TryFindShortage(Price, out _);
    public bool CanUpgrade => IsUnlocked && !AtMaxLvl && IsEnoughCurrency;

    /// <summary>How many levels ahead the preview looks.</summary>
    public int PreviewLvlIncrement
    {
        get => previewLvlIncrement.Value;
        set => previewLvlIncrement.Value = value;
    }

    /// <summary>What the burst alone gives at the level of the preview.</summary>
    public BoostCollection<HeroParameter> PreviewBoosts { get; }

    public override void Initialize()
    {
        base.Initialize();
        if (Def.hero is not { } boostsDef)
            return;
        heroes.RegisterBoostByKey(Key, Lifetime, boostsDef, ctx, BoostInfos.Burst, _ => IsUnlocked);
        boostsDef.ApplyTo(PreviewBoosts, Lifetime, previewCtx, BoostInfos.Burst);
    }

    /// <summary>What the burst gives now and at the level of the preview, a line for each parameter that passes the filter.</summary>
    public List<StatItemBoost> GetBoostsAttributes<TParameter>(BoostsBaseDef<TParameter>? boostsDef, Func<TParameter, bool> filter)
        where TParameter : struct, Enum =>
        StatItemBoost.Build(boostsDef, filter, ctx, previewCtx, BoostInfos.Level);

    HeroModel? FindHero() => heroes.GetByKey(Def.heroKey);
}
