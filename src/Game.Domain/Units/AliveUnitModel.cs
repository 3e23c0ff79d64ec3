using Game.Domain.Boosts;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Units;

/// <summary>One enemy of the running battle. Its health and the strength of a boss are not saved.</summary>
public sealed class AliveUnitModel : Model<UnitDef, AliveUnitData>
{
    [Inject] readonly LocationsModel locations;

    readonly UnitStats stats;
    readonly Atom<BigDouble> currentHealth = new(0);
    readonly Atom<BigDouble>? bossMultiplier;
    readonly Computed<bool> isDead;
    readonly Computed<BigDouble> damage;
    readonly Computed<bool>? showHealthBar;

    public AliveUnitModel(Lifetime lifetime, UnitDef def, AliveUnitData data, AppSharedFormulaContext formulas) : base(lifetime, def, data)
    {
        stats = new(lifetime, def);
        isDead = new(lifetime, () => CurrentHealth <= 0);
        damage = new(lifetime, () => GetValue(UnitParameter.UnitDamage) * BigDouble.Max(1 + UnitExtraDamagePercent, 0));
        if (IsBoss)
            bossMultiplier = new(1);
        if (def.showHealthBarCondition is { } condition)
            showHealthBar = Follow(condition, new FormulaContext<int>(lifetime, formulas));

        MaxAmmo = def.maxAmmo.RoundToIntUnsafe();
        Speed = def.baseMovementSpeed.ToFloatUnsafe();
        RotationSpeed = def.rotationSpeed.ToFloatUnsafe();
        MaxDefencePercent = def.maxDefencePercent.ToFloatUnsafe();
    }

    public string Guid => Data.Guid;
    public string Key => Data.Key.Value;

    /// <summary>The place on the parent that the unit rides on.</summary>
    public string? Root => Data.Root.Value;

    public bool IsChildUnit => Root != null;

    /// <summary>Whether the unit is the boss of a special order, who gets up again for as long as there is time.</summary>
    public bool RisesAgain => IsBoss && locations.Current is { IsSpecialOrder: true };

    /// <summary>Whether the body stays when the unit dies.</summary>
    public bool KeepAlive => IsChildUnit || RisesAgain;

    public bool HasChildren => Def.childUnits.Count > 0;
    public IReadOnlyList<string> ChildGuids => Data.ChildGuids;

    /// <summary>Whether the unit has left the battle. Its record stays until the battle is over.</summary>
    public bool IsDisposed => Data.IsDisposed.Value;

    public bool KillCamRequested => Data.KillCamRequested.Value;

    public string Spawn => Def.spawn;
    public string? WeaponKey => Def.weaponKey;
    public string Prefab => Def.prefab;
    public UnitDangerType DangerType => Def.dangerType;
    public UnitType Type => Def.type;
    public SpecialBehaviourType SpecialBehaviourType => Def.specialBehaviourType;
    public bool IsFlying => Type == UnitType.Flying;
    public bool IsBoss => DangerType != UnitDangerType.Normal;
    public bool IsMiniBoss => DangerType == UnitDangerType.Miniboss;
    public bool IsRaidBoss => DangerType == UnitDangerType.Raidboss;
    public bool IsConjured => Def.isConjured;
    public bool IsKamikaze => Def.isKamikaze;
    public bool IsCivilian => Def.isCivilian;
    public bool CanAttack => Def.canAttack;
    public bool TurnsToReload => Def.turnsToReload;
    public bool CanJump => Def.canJump;
    public bool CanTeleport => Def.canTeleport;
    public bool WaitDeathAnimation => Def.waitDeathAnimation;
    public bool InstantDeath => Def.instantDeath;
    public string? DeathEffectPrefab => Def.deathEffectPrefab;
    public float DeathCameraCameraShake => Def.deathCameraShake;
    public BigDouble BarricadeDamage => Def.barricadeDamage;
    public BigDouble CriticalPointMultiplier => Def.criticalPointMultiplier;
    public bool ShowCriticalPointOnSegmentsDestroyed => Def.showCriticalOnSegmentsDestroyed;
    public BoostTag BoostTag => Def.boostTag ?? BoostTag.None;
    public int MaxAmmo { get; }

    /// <summary>Metres a second.</summary>
    public float Speed { get; }

    public float RotationSpeed { get; }
    public float ReachDistance => Def.reachDistance;

    /// <summary>The distance from which the unit faces a hero while it is still on its way.</summary>
    public float FocusOnTargetDistance => Def.focusOnTargetDistance.ToFloatUnsafe();

    // In seconds.
    public float KeepTargetTime => Def.keepTargetTime;
    public float FireTime => Def.fireTime;
    public float PrepareFireTime => Def.prepareFireTime;
    public float AbilityCooldown => Def.abilityCooldown;
    public float JumpCooldown => Def.jumpCooldown;
    public float TeleportCooldown => Def.teleportCooldown;

    public BigDouble MaxHealth => GetValue(UnitParameter.UnitMaxHealth);
    public BigDouble Damage => damage.Value;
    public BigDouble UnitExtraDamagePercent => GetValue(UnitParameter.UnitExtraDamagePercent);
    public BigDouble Defence => GetValue(UnitParameter.UnitDefence);

    /// <summary>The share of a hit that defence may take away.</summary>
    public float MaxDefencePercent { get; }

    public BigDouble VulnerabilityPercent => GetValue(UnitParameter.UnitVulnerabilityPercent);
    public BigDouble DecreaseDamagePercent => GetValue(UnitParameter.UnitDecreaseDamagePercent);
    public float UnitExtraFireRatePercent => GetValue(UnitParameter.UnitExtraFireRatePercent).ToFloatUnsafe();

    public BigDouble CurrentHealth
    {
        get => currentHealth.Value;
        set => currentHealth.Value = value;
    }

    public bool IsDead => isDead.Value;

    /// <summary>The strength of a boss, as a multiple of its kind's. For all other enemies it stays 1.</summary>
    public BigDouble BossMultiplier
    {
        get => bossMultiplier?.Value ?? 1;
        set => bossMultiplier?.Value = value;
    }

    public bool ShowHealthBar => showHealthBar?.Value ?? true;

    public static BoostOutputType GetBoostOutputType(UnitParameter parameter) =>
        parameter < UnitParameter.UnitVulnerabilityPercent ? BoostOutputType.Value : BoostOutputType.Percent;

    public override void Initialize()
    {
        base.Initialize();
        RegisterBossMultiplier(UnitParameter.UnitDamage);
        RegisterBossMultiplier(UnitParameter.UnitMaxHealth);
        if (!IsMiniBoss)
            RegisterBossMultiplier(UnitParameter.UnitDefence);
    }

    public BigDouble GetValue(UnitParameter parameter) => stats.Get(parameter);

    /// <summary>The value of a parameter against a hero's type of weapon.</summary>
    public BigDouble GetTaggedParameter(HeroModel hero, UnitParameter parameter) => stats.Get(parameter, hero.BoostWeaponTag);

    /// <summary>How much harder than others a hero hits the unit.</summary>
    public BigDouble GetExtraVulnerabilityPercent(HeroModel hero) => GetTaggedParameter(hero, UnitParameter.UnitExtraVulnerabilityPercent);

    /// <summary>Lets the boosts of a row act until the lifetime ends.</summary>
    public void RegisterBoost(
        Lifetime lifetime, BoostsBaseDef<UnitParameter> table, FormulaContext<BigDouble> ctx, BoostInfo info, Computed<bool>? enabled = null) =>
        stats.Register(lifetime, table, ctx, info, enabled);

    // A method of its own, because the constructor would otherwise allocate the closure for every enemy.
    Computed<bool> Follow(FormulaPredicate condition, FormulaContext<int> names) => new(Lifetime, () => condition.Calc(names));

    void RegisterBossMultiplier(UnitParameter parameter)
    {
        if (IsBoss)
            stats.Register(Lifetime, parameter, BoostType.Multiplicative, () => BossMultiplier, BoostInfos.BossMultiplier);
    }
}
