using Game.Domain.Abilities;
using Game.Domain.Boosts;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.Units;
using Velmora.Boosts;
using Velmora.ExpressionParser;
using static Game.Domain.CoreConstants.Buffs;

namespace Game.Domain.Buffs;

/// <summary>A buff on a hero or an enemy. The battle keeps the time of its stacks.</summary>
public sealed class AliveBuffModel : Model<BuffDef, AliveBuffData>
{
    [Inject] readonly HeroesModel heroesModel;
    [Inject] readonly AliveUnitsModel aliveUnitsModel;
    [Inject] readonly UnitsModel unitsModel;
    [Inject] readonly AbilitiesModel abilitiesModel;
    [Inject] readonly LocationsModel locationsModel;
    [Inject] readonly LocationsScalingModel locationsScalingModel;
    [Inject] readonly LookupCollection<BuffModifierDef> modifierDefs;

    readonly AppSharedFormulaContext appSharedFormulaContext;
    readonly BoostCollection<BuffParameter> boosts;
    readonly Computed<AbilityModel?> ability;
    readonly Atom<float?> firstDuration = new(null);

    // Boosts that the buff gives to others end when it is cancelled. Otherwise a long battle would collect the boosts of all its buffs.
    readonly LifetimeController effects;

    public AliveBuffModel(
        Lifetime lifetime, BuffDef def, AliveBuffData data, AppSharedFormulaContext appSharedFormulaContext,
        AppSharedNumberFormulaContext appSharedNumberFormulaContext)
        : base(lifetime, def, data)
    {
        this.appSharedFormulaContext = appSharedFormulaContext;
        boosts = new(lifetime, GetBoostOutputType);
        ability = new(lifetime, FindAbility);
        effects = lifetime.CreateNested();
        BoostInfo = BoostInfos.Buff(def.key);
        Ctx = new(lifetime, appSharedNumberFormulaContext, FindVariable);
    }

    public string Guid => Data.Guid;
    public string Key => Def.key;
    public bool IsHidden => Def.isHidden;
    public bool CancelOnReload => Def.cancelOnReload;
    public bool CancelOnShot => Def.cancelOnShot;
    public string? BodyEffectPrefab => Def.bodyEffectPrefab;
    public string? WeaponEffectPrefab => Def.weaponEffectPrefab;
    public string? BodyEffectOnCancel => Def.bodyEffectPrefabOnCancel;
    public string? BodyEffectOnApply => Def.bodyEffectPrefabOnApply;

    /// <summary>The hero who gave the buff. Enemies have none.</summary>
    public string? OwnerGuid => Data.OwnerGuid.Value;

    /// <summary>The hero or the enemy that carries the buff.</summary>
    public string TargetGuid => Data.TargetGuid.Value;

    /// <summary>The ability that the buff belongs to. It stands for its owner when the buff came from an enemy.</summary>
    public AbilityModel? Ability => ability.Value;

    public BigDouble Lvl => Ability?.Lvl ?? 0;
    public string? OwnerKey => Ability?.OwnerKey ?? OwnerHero?.Key;
    public HeroModel? OwnerHero => FindHero(OwnerGuid);
    public UnitModel? OwnerUnit => OwnerKey is { } key && unitsModel.TryGet(key, out var unit) ? unit : null;
    public HeroModel? TargetHero => FindHero(TargetGuid);
    public string? TargetWeaponKey => TargetHero?.WeaponKey;
    public string? WeaponType => TargetHero?.BoostWeaponTag.Tag;
    public string? Role => TargetHero?.BoostRoleTag.Tag;
    public bool TargetIsOwner => OwnerGuid == TargetGuid;

    public int Stacks => Data.Stacks.Value.RoundToIntUnsafe();
    public int MaxStack => GetParameterValue(BuffParameter.BuffMaxStack).RoundToIntUnsafe();
    public bool Stackable => MaxStack >= 2 && Stacks < MaxStack;
    public bool RefreshOnStack => GetParameterValue(BuffParameter.BuffRefreshOnStack) > 0;

    /// <summary>The seconds that a stack lasts. A negative time never ends.</summary>
    public float MaxDuration => GetParameterValue(BuffParameter.BuffMaxDuration).ToFloatUnsafe();

    public bool IsTimed => MaxDuration >= 0;

    /// <summary>The seconds until the last stack is over, as the battle counts them.</summary>
    public float FirstDuration
    {
        get => firstDuration.Value ?? MaxDuration;
        set => firstDuration.Value = value;
    }

    /// <summary>Above 0 enemies have to shoot at whoever gave the buff, below 0 they must not.</summary>
    public BigDouble TauntRating => GetParameterValue(BuffParameter.BuffTauntRating);

    /// <summary>Whether no stack is left. The buff still acts until it is cancelled.</summary>
    public bool IsExpired => Stacks < 1;

    public bool IsDisposed => Data.IsDisposed.Value;
    public bool IsActive => !IsDisposed;

    /// <summary>Damage that the target took since it has the buff, if the buff collects it.</summary>
    public BigDouble CollectedDamage { get; set; }

    /// <summary>What the formulas of the buff read.</summary>
    public FormulaContext<BigDouble> Ctx { get; }

    public BuffModifierModel[] Modifiers { get; private set; } = [];

    /// <summary>How screens name the buff where it changes a number.</summary>
    internal BoostInfo BoostInfo { get; }

    /// <summary>Whether others take a part of the damage to the target.</summary>
    public bool HasDamageTransferBoost => Array.Exists(Modifiers, static modifier => modifier.TransfersDamage);

    public static BoostOutputType GetBoostOutputType(BuffParameter parameter) => BoostOutputType.Value;

    public override void Initialize()
    {
        base.Initialize();
        RegisterBoost(Lifetime, Def.baseBoosts, Ctx, BoostInfos.Initial);
        foreach (var def in modifierDefs.Items)
            if (def.buffKey == Key)
                Modifiers = [.. Modifiers, new BuffModifierModel(def, this, appSharedFormulaContext)];
    }

    public BigDouble GetParameterValue(BuffParameter parameter) => boosts.GetValue(parameter);

    /// <summary>Lets the boosts of a row act on the buff itself until the lifetime ends.</summary>
    public void RegisterBoost(
        Lifetime lifetime, BoostsBaseDef<BuffParameter> table, FormulaContext<BigDouble> ctx, BoostInfo info, Computed<bool>? enabled = null) =>
        table.ApplyTo(boosts, lifetime, ctx, info, enabled);

    internal void Cancel()
    {
        Data.IsDisposed.Value = true;
        effects.Dispose();
    }

    internal AbilityModel? FindAbility(string ownerKey, string abilityKey) =>
        abilitiesModel.TryFind((ownerKey, abilityKey), static (keys, ability) => (ability.OwnerKey, ability.Key) == keys, out var found) ? found : null;

    internal void RegisterHeroBoost(FormulaContext<BigDouble> ctx, HeroBoostsDef table, Computed<bool> enabled) =>
        heroesModel.RegisterBoost(TargetGuid, effects.Lifetime, table, ctx, BoostInfo, enabled);

    internal void RegisterOwnerHeroBoost(FormulaContext<BigDouble> ctx, HeroBoostsDef table, Computed<bool> enabled)
    {
        if (OwnerGuid is { } ownerGuid)
            heroesModel.RegisterBoost(ownerGuid, effects.Lifetime, table, ctx, BoostInfo, enabled);
    }

    internal void RegisterUnitBoost(FormulaContext<BigDouble> ctx, UnitBoostsDef table, Computed<bool> enabled) =>
        aliveUnitsModel.RegisterBoost(TargetGuid, effects.Lifetime, table, ctx, BoostInfo, enabled);

    internal void RegisterWeaponBoost(FormulaContext<BigDouble> ctx, WeaponBoostsDef table, Computed<bool> enabled) =>
        TargetHero?.Weapon.RegisterBoost(effects.Lifetime, table, ctx, BoostInfo, enabled);

    internal void RegisterAbilityBoost(FormulaContext<BigDouble> ctx, string abilityKey, AbilityBoostsDef table, Func<AbilityModel, bool> stateEnabled) =>
        abilitiesModel.RegisterBoost(abilityKey, effects.Lifetime, table, ctx, BoostInfo, stateEnabled);

    // A buff reads one or two of these, so nothing is made for the others.
    Func<BigDouble>? FindVariable(string name) => name switch
    {
        BuffVariables.STACKS => () => Stacks,
        BuffVariables.IS_MAX_STACK => () => Stacks >= MaxStack ? 1 : 0,
        BuffVariables.BUFF_LVL => () => Lvl,
        BuffVariables.HERO_LVL => () => OwnerHero?.Lvl ?? 0,
        BuffVariables.HERO_HEALTH => () => OwnerUnit?.MaxHealth ?? OwnerHero?.MaxHealth ?? 0,
        BuffVariables.HERO_HEALTH_PERCENT => () => OwnerHero is { } hero ? hero.HealthRatio * 100 : 1,
        BuffVariables.HERO_DAMAGE => () => OwnerUnit?.Damage ?? OwnerHero?.Damage ?? 0,
        BuffVariables.LEVEL_POWER => () => locationsScalingModel.Current?.SessionLevelPower ?? 0,
        BuffVariables.LEVEL_TIME => () => locationsModel.LocationTime,
        BuffVariables.BARRICADES_DESTROYED => () => heroesModel.DestroyedBarricades,
        BuffVariables.LOWER_HEALTH_HEROES => () => heroesModel.LowerHalfHealthHeroes,
        BuffVariables.IS_OWNER => () => TargetIsOwner ? 1 : 0,
        _ => TargetKinds.FindVariable(name, () => WeaponType, () => Role),
    };

    AbilityModel? FindAbility() => abilitiesModel.TryFind(Def.abilityKey, static (key, ability) => ability.Key == key, out var found) ? found : null;

    HeroModel? FindHero(string? guid) => guid != null && heroesModel.TryGetByGuid(guid, out var hero) ? hero : null;
}
