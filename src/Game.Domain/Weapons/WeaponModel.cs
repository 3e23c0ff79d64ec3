/*
 * Turns a weapon's table row and the boosts acting on it into the numbers of a shot. Initialize
 * puts the row's base values into Boosts, RegisterBoost adds to them, and the properties read the
 * result through GetParameterValue; shot count, delays and accuracy angle are held as computed
 * values. The public constructor builds a model with no shared boosts, while CreateOwn builds one
 * whose collection also draws on those of the model it was called on.
 */
using Game.Domain.Boosts;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Weapons;

public sealed class WeaponModel : Model<WeaponDef, WeaponData>
{
    /// <summary>
    /// In seconds. Without this floor, an extra fire rate of 1 or more would bring a delay down to
    /// zero or below.
    /// </summary>
    const float MinDelay = 0.01f;

    readonly Computed<BigDouble> shotCount;
    readonly Computed<float> startDelay;
    readonly Computed<float> endDelay;
    readonly Computed<float> accuracyAngle;

    public WeaponModel(Lifetime lifetime, WeaponDef def, WeaponData data) : this(lifetime, def, data, null) { }

    WeaponModel(Lifetime lifetime, WeaponDef def, WeaponData data, BoostCollection<WeaponParameter>? shared) : base(lifetime, def, data)
    {
        Boosts = new(lifetime, GetBoostOutputType, shared);
        // Boosts can leave a fraction, but shots are whole: 2.7 becomes 3.
        shotCount = new(lifetime, () => BigDouble.Round(GetParameterValue(WeaponParameter.WeaponShotCount)));
        startDelay = new(lifetime, () => GetDelay(def.startDelay));
        endDelay = new(lifetime, () => GetDelay(def.endDelay));
        accuracyAngle = new(lifetime, () => (def.accuracyAngle * (1 - ExtraAccuracyPercent)).ToFloatUnsafe());
    }

    public string Key => Def.key;
    public string ProjectileKey => Def.projectileKey;
    public string? CrosshairViewPrefab => Def.crosshairViewPrefab;
    public ShootType ShootType => Def.shootType;
    public WeaponType WeaponType => Def.weaponType;
    public WeaponAnimationType WeaponAnimationType => Def.weaponAnimationType;
    public WeaponRange Range => Def.range;

    /// <summary>Times the damage at that range.</summary>
    public BigDouble RangeDamageMultiplier => Def.rangeDamageMultiplier;

    public float ShakingAmplitude => Def.shakingAmplitude;
    public float ShakingEaseSpeed => Def.shakingEaseSpeed;
    public float RecoilRecoverySpeed => Def.recoilRecoverySpeed;
    public float SpinSpeed => Def.spinSpeed.ToFloatUnsafe();
    public float CoolingSpeed => Def.coolingSpeed.ToFloatUnsafe();
    public string? MuzzleEffect => Def.muzzleEffect;
    public bool HasBulletLine => Def.hasBulletLine;
    public bool ShootAlways => Def.shootAlways;
    public bool HasPenetration => Def.hasPenetration;
    /// <summary>
    /// Looks only at the table, so a boost to the radius doesn't turn this on for a weapon whose
    /// row has none.
    /// </summary>
    public bool HasDamageRadius => Def.damageRadius != null;

    public BoostCollection<WeaponParameter> Boosts { get; }

    public BigDouble DamageMultiplier => GetParameterValue(WeaponParameter.WeaponDamageMultiplier);

    /// <summary>The multiplier of a fully charged shot.</summary>
    public BigDouble MaxDamageMultiplier => GetParameterValue(WeaponParameter.WeaponDamageMaxMultiplier);

    public BigDouble EnergyGain => GetParameterValue(WeaponParameter.WeaponEnergyGain);
    public BigDouble ShotCount => shotCount.Value;
    /// <summary>
    /// Capped at 1, where AccuracyAngle reaches 0; a higher share would turn the angle negative. A
    /// share of 0.25 narrows an angle of 4 to 3.
    /// </summary>
    public BigDouble ExtraAccuracyPercent => BigDouble.Min(1, GetParameterValue(WeaponParameter.WeaponExtraAccuracyPercent));
    public BigDouble ExtraFireRatePercent => GetParameterValue(WeaponParameter.WeaponExtraFireRatePercent);
    public BigDouble AreaCountDamagePercent => GetParameterValue(WeaponParameter.WeaponAreaCountDamagePercent);
    public float ChargeSpeed => GetParameterValue(WeaponParameter.WeaponChargeSpeed).ToFloatUnsafe();
    public float DamageRadius => GetParameterValue(WeaponParameter.WeaponDamageRadius).ToFloatUnsafe();
    /// <summary>
    /// Multiplies the delay, not the rate, so a smaller number means faster fire: an extra 0.25
    /// gives 0.75. It can fall below zero, which GetDelay catches.
    /// </summary>
    public float FireRateMultiplier => (1 - ExtraFireRatePercent).ToFloatUnsafe();

    /// <summary>Seconds from one shot to the next.</summary>
    public float StartDelay => startDelay.Value;

    /// <summary>The same once the barrel has spun up.</summary>
    public float EndDelay => endDelay.Value;

    public float AccuracyAngle => accuracyAngle.Value;

    /// <summary>
    /// Both limits are inclusive and tested from near to far, so a distance of exactly NEAR is
    /// still Near.
    /// </summary>
    public static WeaponRange GetRange(float distance) => distance switch
    {
        <= CoreConstants.WeaponRanges.NEAR => WeaponRange.Near,
        <= CoreConstants.WeaponRanges.MID => WeaponRange.Mid,
        _ => WeaponRange.Far,
    };

    /// <summary>
    /// Extra fire rate, extra accuracy and area count damage get no base value here, so they come
    /// from boosts alone. CreateOwn doesn't call this, since its weapon receives the base values
    /// through the shared boosts, and registering them again would count them twice.
    /// </summary>
    public override void Initialize()
    {
        base.Initialize();
        RegisterBase(WeaponParameter.WeaponDamageMultiplier, Def.damagePercent);
        RegisterBase(WeaponParameter.WeaponDamageMaxMultiplier, Def.maxChargeDamagePercent);
        RegisterBase(WeaponParameter.WeaponEnergyGain, Def.energyGain);
        RegisterBase(WeaponParameter.WeaponShotCount, Def.shotCount);
        RegisterBase(WeaponParameter.WeaponChargeSpeed, Def.chargeSpeed);
        // A row without a radius counts as 0, to which boosts can still add.
        RegisterBase(WeaponParameter.WeaponDamageRadius, Def.damageRadius ?? 0);
    }

    /// <summary>Creates the weapon of one hero or enemy. Boosts of the kind act on it too, but its own boosts act on no other weapon.</summary>
    public WeaponModel CreateOwn(Lifetime lifetime) => new(lifetime, Def, Data, Boosts);

    public BigDouble GetParameterValue(WeaponParameter parameter) => Boosts.GetValue(parameter);

    /// <summary>The damage of a shot, charged from 0 to 1.</summary>
    public BigDouble GetScaledDamage(BigDouble baseDamage, float charge) =>
        (Def.damagePercent + (MaxDamageMultiplier - DamageMultiplier) * charge) * baseDamage;

    public bool IsAppropriateRange(float distance) => GetRange(distance) == Range;

    /// <summary>
    /// Outside the weapon's own range the factor is 1, which leaves the damage as it is.
    /// </summary>
    public BigDouble GetRangeDamageMultiplier(float distance) => IsAppropriateRange(distance) ? RangeDamageMultiplier : 1;

    /// <summary>How much a hero with this weapon prefers targets at a distance.</summary>
    public int GetRangePriority(float distance)
    {
        if (IsAppropriateRange(distance))
            return 3;
        // The check for Mid covers both weapon types. An SMG whose own range is Near gets 3 at a
        // near distance, 2 at a middle one and 0 at a far one.
        return GetRange(distance) == WeaponRange.Mid && WeaponType is WeaponType.SG or WeaponType.SMG ? 2 : 0;
    }

    /// <summary>Lets the boosts of a row act until the lifetime ends.</summary>
    public void RegisterBoost(
        Lifetime lifetime, BoostsBaseDef<WeaponParameter> table, FormulaContext<BigDouble> ctx, BoostInfo info, Computed<bool>? enabled = null) =>
        table.ApplyTo(Boosts, lifetime, ctx, info, enabled);

    /// <summary>
    /// The constructor hands this to the boost collection. A new parameter counts as a plain value
    /// unless it is listed among the percentages.
    /// </summary>
    public static BoostOutputType GetBoostOutputType(WeaponParameter parameter) => parameter switch
    {
        WeaponParameter.WeaponEnergyGain or WeaponParameter.WeaponExtraFireRatePercent or WeaponParameter.WeaponExtraAccuracyPercent
            or WeaponParameter.WeaponAreaCountDamagePercent => BoostOutputType.Percent,
        _ => BoostOutputType.Value,
    };

    void RegisterBase(WeaponParameter parameter, BigDouble value) => Boosts.RegisterAdditiveValue(Lifetime, parameter, value, BoostInfos.Initial);

    /// <summary>
    /// With an extra fire rate of 0.25, 0.4 seconds become 0.3; with 1.5 they would become -0.2, so
    /// MinDelay applies.
    /// </summary>
    float GetDelay(BigDouble seconds) => MathF.Max(seconds.ToFloatUnsafe() * FireRateMultiplier, MinDelay);
}
