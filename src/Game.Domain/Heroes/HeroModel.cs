/*
 * Combines a hero's definition with the saved record into live stats, prices and availability. The
 * constructor builds two formula contexts, one for the present and one for the preview, and wraps
 * derived values in Computed; Initialize then registers the hero's own boosts in both boost
 * collections. A stat is read through GetParameterValue from Boosts, whose progression formulas
 * take tier and level from the context, and the tier modifier and power rating are calculated from
 * that same context. The level comes from the squad slot, the tier from the saved data. Boosts
 * from elsewhere enter through RegisterBoost.
 */
using System.Numerics;
using Game.Domain.Boosts;
using Game.Domain.Currencies;
using Game.Domain.Tutorials;
using Game.Domain.Weapons;
using Game.Domain.WishList;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Heroes;

/// <summary>A hero of the player: who they are, how far they have grown, and their numbers after all boosts.</summary>
public sealed partial class HeroModel : Model<HeroDef, HeroData>
{
    // However fast a hero is, reloading takes some time.
    const float MinReloadTime = 0.001f;

    /// <summary>
    /// The constructor body reads none of the injected models; it only passes on lambdas and
    /// methods that do so when a value is calculated.
    /// </summary>
    [Inject] readonly WeaponsModel weaponsModel;
    [Inject] readonly CurrenciesModel currenciesModel;
    [Inject] readonly SquadSlotsModel squadSlotsModel;
    [Inject] readonly WishListSlotsModel wishListSlotsModel;
    [Inject] readonly TutorialsModel tutorialsModel;

    readonly ReceiptsModel receiptsModel;
    readonly FormulaContext<BigDouble> ctx;
    readonly Computed<WeaponModel> weapon;
    readonly Computed<BoostTag> boostWeaponTag;
    readonly Computed<SquadSlotModel?> slot;
    readonly Computed<WishListSlotModel?> wishListSlot;
    readonly Computed<int> lvl;
    readonly Computed<BigDouble> tierModifier;
    readonly Computed<BigDouble> powerRating;
    readonly Computed<float> summonWeight;
    /// <summary>
    /// Readers share one dictionary until it is recalculated, so they must not change it.
    /// </summary>
    readonly Computed<Dictionary<string, BigDouble>> tierUpPrice;
    readonly Computed<HeroFuseAvailability> fuseAvailability;
    readonly Computed<float> reloadTime;

    public HeroModel(Lifetime lifetime, HeroDef def, HeroData data, AppSharedNumberFormulaContext formulaContext, ReceiptsModel receiptsModel)
        : base(lifetime, def, data)
    {
        this.receiptsModel = receiptsModel;

        // The variables are passed as functions because fields such as tierModifier and lvl are
        // assigned further down: reading TierModifier here would hit a null field. It also lets
        // formulas follow later changes of tier, level and stats.
        ctx = CreateContext(formulaContext, () => Tier, () => TierModifier, () => Lvl, () => MaxHealth, () => Damage, () => Defence);
        previewCtx = CreateContext(
            formulaContext, () => PreviewTier, () => PreviewTierModifier, () => PreviewLvl, () => PreviewMaxHealth, () => PreviewDamage, () => PreviewDefence);

        // Both collections take the output type from the same rule, so a parameter has the same
        // unit in the present and in the preview.
        Boosts = new(lifetime, GetBoostOutputType);
        previewBoosts = new(lifetime, GetBoostOutputType);

        // Two steps, so that the hero gets a new weapon only when its kind changes, not whenever the table of weapons does.
        var weaponKind = new Computed<WeaponModel>(lifetime, () => weaponsModel!.Get(WeaponKey));
        weapon = new(lifetime, () => weaponKind.Value.CreateOwn(lifetime));
        BoostRoleTag = new(Role.ToString());
        boostWeaponTag = new(lifetime, () => new BoostTag(WeaponType.ToString()));
        slot = new(lifetime, FindSlot);
        wishListSlot = new(lifetime, FindWishListSlot);
        lvl = new(lifetime, FindLvl);
        tierModifier = new(lifetime, () => def.tierToModifier.Calc(ctx));
        // The formula can use m, health, damage and defence, so boosts to those stats can move the
        // rating too.
        powerRating = new(lifetime, () => def.powerRating.Calc(ctx));
        summonWeight = new(lifetime, () => def.summonWeight.Calc(ctx).ToFloatUnsafe());
        tierUpPrice = new(lifetime, FindTierUpPrice);
        fuseAvailability = new(lifetime, FindFuseAvailability);
        // A base of 2 seconds and a speed of 0.25 give 2 / 1.25 = 1.6 seconds. A quotient below
        // MinReloadTime, zero included, becomes 0.001.
        reloadTime = new(lifetime, () =>
            BigDouble.Max(GetParameterValue(HeroParameter.HeroReloadTime) / (1 + ReloadSpeed), MinReloadTime).ToFloatUnsafe());

        // The same formulas as for the present values; the increments come in through the preview
        // context.
        previewTierModifier = new(lifetime, () => def.tierToModifier.Calc(previewCtx));
        previewPowerRating = new(lifetime, () => def.powerRating.Calc(previewCtx));

        // Exactly zero counts as dead. Readers of the flag react when it flips, not to each change
        // of health, just as weaponKind shields weapon.
        isDead = new(lifetime, () => CurrentHealth <= 0);
        isBarricadeDestroyed = new(lifetime, () => BarricadeCurrentHealth <= 0);
        isAbilityCharged = new(lifetime, () => Energy >= 1);
    }

    public string Guid => Data.Guid;
    public string Key => Data.Key.Value;
    public HeroRole Role => Def.role;
    public string Prefab => Def.prefab;
    public string BarricadePrefab => Def.barricadePrefab;
    public bool IsDefault => Def.isDefault;
    public int InitialTier => Def.initialTier;
    public HeroRarity InitialRarity => GetRarity(InitialTier);
    public string CopyCurrencyKey => Def.copyCurrency;
    public float MaxDefencePercent => Def.maxDefencePercent.ToFloatUnsafe();
    public float RotationSpeed => Def.rotationSpeed.ToFloatUnsafe();
    public string WeaponKey => Def.weaponKey;

    /// <summary>The hero's own weapon. Other heroes with the same kind have their own.</summary>
    public WeaponModel Weapon => weapon.Value;

    public WeaponType WeaponType => Weapon.WeaponType;

    /// <summary>Boosts that count for one role only know it by this.</summary>
    public BoostTag BoostRoleTag { get; }

    /// <summary>Boosts that count for one type of weapon only know it by this.</summary>
    public BoostTag BoostWeaponTag => boostWeaponTag.Value;

    public bool IsUnlocked => Data.IsUnlocked.Value;
    public bool IsLastViewed => Data.LastViewed.Value;
    public bool PreviewCompleted => Data.PreviewCompleted.Value;
    public string BodySkin => Data.BodySkinKey.Value;
    public string WeaponSkin => Data.WeaponSkinKey.Value;
    public Vector3 MapPosition => Data.MapPosition.Value;

    public int Tier => Data.Tier.Value;
    /// <summary>
    /// A tier above the maximum counts as maxed out too, and FindTierUpPrice then gives no price.
    /// </summary>
    public bool AtMaxTier => Tier >= CoreConstants.Heroes.MAX_TIER;
    public HeroRarity Rarity => GetRarity(Tier);

    /// <summary>The rarity as a summon announces it.</summary>
    public HeroRarity TempRarity => Tier < 11 ? HeroRarity.Rare : HeroRarity.Legendary;

    /// <summary>The place in the squad, if the hero has one.</summary>
    public SquadSlotModel? Slot => slot.Value;

    public bool InSquad => Slot != null;

    /// <summary>The level of the place in the squad. Heroes without a place have the lowest level of the squad.</summary>
    public int Lvl => lvl.Value;

    /// <summary>
    /// False for a hero without a slot, since the pattern fails on null.
    /// </summary>
    public bool IsLevelUpAvailable => Slot is { IsLevelUpAvailable: true };
    public WishListSlotModel? WishListSlot => wishListSlot.Value;
    public bool IsWishlisted => WishListSlot != null;
    public BigDouble TierModifier => tierModifier.Value;
    public BigDouble PowerRating => powerRating.Value;
    public float SummonWeight => summonWeight.Value;

    /// <summary>What the next tier costs, by currency: copies of the hero first.</summary>
    public Dictionary<string, BigDouble> TierUpPrice => tierUpPrice.Value;

    public HeroFuseAvailability FuseAvailability => fuseAvailability.Value;

    /// <summary>Whether the player can raise the tier now and has been shown how.</summary>
    public bool IsTierUpAvailable => FuseAvailability.Type == HeroFuseAvailabilityType.Available && tutorialsModel.TierUp.IsCompletedOrActive;

    /// <summary>Whether the player can make the hero stronger now, one way or the other.</summary>
    public bool IsTrainingAvailable => IsLevelUpAvailable || IsTierUpAvailable;

    public BoostCollection<HeroParameter> Boosts { get; }

    public BigDouble Damage => GetParameterValue(HeroParameter.HeroDamage);
    public BigDouble MaxHealth => GetParameterValue(HeroParameter.HeroMaxHealth);
    public BigDouble Defence => GetParameterValue(HeroParameter.HeroDefence);
    public BigDouble BarricadeMaxHealth => GetParameterValue(HeroParameter.HeroBarricadeMaxHealth);
    public int MaxAmmo => GetParameterValue(HeroParameter.HeroMaxAmmo).RoundToIntUnsafe();

    /// <summary>By how much reloading is faster than usual: at 1 it takes half the time.</summary>
    public BigDouble ReloadSpeed => GetParameterValue(HeroParameter.HeroReloadSpeedPercent);

    /// <summary>Seconds.</summary>
    public float ReloadTime => reloadTime.Value;

    public float Resist => GetParameterValue(HeroParameter.HeroResistPercent).ToFloatUnsafe();
    public float BarricadeResist => GetParameterValue(HeroParameter.HeroBarricadeResistPercent).ToFloatUnsafe();
    public float Deflect => GetParameterValue(HeroParameter.HeroDeflectPercent).ToFloatUnsafe();
    public float DeflectHeal => GetParameterValue(HeroParameter.HeroDeflectHealPercent).ToFloatUnsafe();

    /// <summary>
    /// The extra multiplier scales the regeneration instead of adding to it: 0.02 with an extra 0.5
    /// gives 0.02 * 1.5 = 0.03, and no regeneration stays none.
    /// </summary>
    public BigDouble HealthRegenPercent =>
        GetParameterValue(HeroParameter.HeroHealthRegenPercent) * (1 + GetParameterValue(HeroParameter.HeroExtraHealthRegenMul));

    public BigDouble CoverRegenPercent => GetParameterValue(HeroParameter.HeroCoverRegenPercent);
    public BigDouble InstantReloadChance => GetParameterValue(HeroParameter.HeroInstantReloadChance);
    public BigDouble ExtraCriticalDamagePercent => GetParameterValue(HeroParameter.HeroExtraCriticalDamagePercent);
    public BigDouble ExtraCriticalDamageFromStealthPercent => GetParameterValue(HeroParameter.HeroExtraCriticalDamageFromStealthPercent);
    public BigDouble HealingDamagePercent => GetParameterValue(HeroParameter.HeroHealingDamagePercent);
    public BigDouble LifeSteal => GetParameterValue(HeroParameter.HeroLifeStealPercent);
    /// <summary>
    /// A fraction, which RegisterOwnBoosts multiplies by 100 for a percent boost on HeroDamage:
    /// 0.25 becomes 25 percent. Damage therefore includes it already, and applying it again would
    /// count it twice.
    /// </summary>
    public BigDouble BonusDamage => GetParameterValue(HeroParameter.HeroBonusDamagePercent);
    public BigDouble HeroDamageTransferPercent => GetParameterValue(HeroParameter.HeroDamageTransferPercent);
    public BigDouble OverHealToForceFieldPercent => GetParameterValue(HeroParameter.HeroOverHealToForcePercent);
    public BigDouble CollectDamageToForcePercent => GetParameterValue(HeroParameter.HeroCollectDamageToForcePercent);

    /// <summary>
    /// The order of the enum decides: parameters before HeroResistPercent are plain values, that
    /// one and those after it percentages, with HeroExtraHealthRegenMul as the exception. Moving a
    /// member or inserting a new one across that border changes its unit.
    /// </summary>
    public static BoostOutputType GetBoostOutputType(HeroParameter parameter) =>
        parameter is < HeroParameter.HeroResistPercent or HeroParameter.HeroExtraHealthRegenMul ? BoostOutputType.Value : BoostOutputType.Percent;

    public override void Initialize()
    {
        base.Initialize();
        // Each collection goes with its own context, so that the progression formulas see the
        // present level in one and the level looked ahead to in the other.
        RegisterOwnBoosts(Boosts, ctx);
        RegisterOwnBoosts(previewBoosts, previewCtx);
        // This goes into Boosts alone, so the preview's value of the parameter leaves it out. The
        // lambda reads the definition anew at each calculation.
        Boosts.RegisterBoost(
            Lifetime, HeroParameter.HeroExtraCriticalDamageFromStealthPercent, BoostType.MultiplicativePercent,
            () => Def.extraCriticalDamageFromStealth, BoostInfos.Initial);
    }

    public BigDouble GetParameterValue(HeroParameter parameter) => Boosts.GetValue(parameter);

    /// <summary>Lets the boosts of a row act on the hero, and on the preview, until the lifetime ends.</summary>
    public void RegisterBoost(
        Lifetime lifetime, BoostsBaseDef<HeroParameter> boostsDef, FormulaContext<BigDouble> ctx, BoostInfo info, Computed<bool>? enabled = null)
    {
        // The parameter ctx hides the field of that name. Both collections get the caller's
        // context, so the formulas of an outside boost see the caller's variables, and the preview
        // increments count only if that context reads them.
        boostsDef.ApplyTo(Boosts, lifetime, ctx, info, enabled);
        boostsDef.ApplyTo(previewBoosts, lifetime, ctx, info, enabled);
    }

    /// <summary>
    /// Tiers and rarities share their numbers, so a tier of 8 within the bounds casts to Legendary.
    /// Clamping gives a tier beyond either end the rarity of that end, as when the preview looks
    /// past the last tier.
    /// </summary>
    static HeroRarity GetRarity(int tier) => (HeroRarity)Math.Clamp(tier, CoreConstants.Heroes.MIN_TIER, CoreConstants.Heroes.MAX_TIER);

    /// <summary>
    /// The names registered here are the ones formulas use, so renaming one breaks the formulas
    /// that mention it. The initial tier and the wish list weight are the same for present and
    /// preview; the rest comes from the arguments. Since damage, health and defence are themselves
    /// results of boosts, a progression formula for HeroDamage that used damage would depend on
    /// itself.
    /// </summary>
    FormulaContext<BigDouble> CreateContext(
        AppSharedNumberFormulaContext formulas, Func<BigDouble> tier, Func<BigDouble> tierModifier, Func<BigDouble> lvl, Func<BigDouble> health, Func<BigDouble> damage, Func<BigDouble> defence)
    {
        var ctx = new FormulaContext<BigDouble>(Lifetime, formulas);
        // Zero for a hero who isn't on the wish list, so the variable has a value either way.
        ctx.RegisterVariable("additional_summon_weight", () => WishListSlot?.AdditionalDropWeight ?? 0);
        ctx.RegisterVariable("t", tier);
        ctx.RegisterVariable("i_t", () => InitialTier);
        ctx.RegisterVariable("m", tierModifier);
        ctx.RegisterVariable("n", lvl);
        ctx.RegisterVariable("health", health);
        ctx.RegisterVariable("damage", damage);
        ctx.RegisterVariable("defence", defence);
        return ctx;
    }

    /// <summary>
    /// Runs once for each collection. The base values come straight from the definition and are
    /// equal in both; the progression may differ, because it is calculated with the context passed
    /// in.
    /// </summary>
    void RegisterOwnBoosts(BoostCollection<HeroParameter> boosts, FormulaContext<BigDouble> ctx)
    {
        boosts.RegisterAdditiveValue(Lifetime, HeroParameter.HeroMaxAmmo, Def.baseMaxAmmo, BoostInfos.Initial);
        boosts.RegisterAdditiveValue(Lifetime, HeroParameter.HeroReloadTime, Def.baseReloadTime, BoostInfos.Initial);
        boosts.RegisterAdditiveValue(Lifetime, HeroParameter.HeroBarricadeMaxHealth, Def.baseBarricadeHealth, BoostInfos.Initial);
        // Here too ctx is the parameter, not the field. With the field, the preview would show the
        // progression of the present level.
        Def.progression.ApplyTo(boosts, Lifetime, ctx, BoostInfos.Level);
        // The bonus doesn't depend on the level, so the preview uses the present one as well.
        boosts.RegisterBoost(Lifetime, HeroParameter.HeroDamage, BoostType.MultiplicativePercent, () => 100 * BonusDamage, BoostInfos.Initial);
    }

    /// <summary>
    /// Matches by guid because several heroes may share a key. The guid is passed as an argument so
    /// that the static lambda captures nothing.
    /// </summary>
    SquadSlotModel? FindSlot() =>
        squadSlotsModel.TryFind(Guid, static (guid, slot) => slot.HeroGuid == guid, out var slot) ? slot : null;

    WishListSlotModel? FindWishListSlot() =>
        wishListSlotsModel.TryFind(Guid, static (guid, slot) => slot.HeroGuid == guid, out var slot) ? slot : null;

    /// <summary>
    /// The level belongs to the slot: a hero who takes a place of level 40 is at 40 at once, and
    /// falls to the squad's minimum on leaving it.
    /// </summary>
    int FindLvl() => Slot?.Lvl ?? squadSlotsModel.MinimumLvl;

    Dictionary<string, BigDouble> FindTierUpPrice()
    {
        var price = new Dictionary<string, BigDouble>();
        // An empty price can mean the top tier or a tier without a receipt. The receipt is looked
        // up by the present tier: the step from 6 to 7 uses the one for 6.
        if (AtMaxTier || receiptsModel.GetReceiptByTier(Tier) is not { } receipt)
            return price;
        // Copies are listed even when the number is zero, master coins only when some are needed.
        // Add throws on a repeated key, so the two currencies must differ when both are listed.
        price.Add(CopyCurrencyKey, receipt.Copies);
        if (receipt.MasterCoins != 0)
            price.Add(CoreConstants.Currencies.MASTER_COINS, receipt.MasterCoins);
        return price;
    }

    HeroFuseAvailability FindFuseAvailability()
    {
        // Checked before the price, which is empty at the top tier and so couldn't tell that the
        // hero is maxed out.
        if (AtMaxTier)
            return HeroFuseAvailability.MaxedOut();
        // The amount reported with a shortage is the full price in that currency, not the part
        // that is missing.
        return currenciesModel.TryFindShortage(TierUpPrice, out var currency)
            ? HeroFuseAvailability.NotEnoughCurrency(currency, TierUpPrice[currency])
            : HeroFuseAvailability.Available();
    }
}
