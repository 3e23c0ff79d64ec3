/*
 * Works out the numbers of a kind of buff without a battle. Callers set the level, the hero's
 * numbers, the stacks and the like, and the formulas read them through one shared preview context.
 * Initialize applies the base boosts to the buff's own preview and makes a preview for each
 * modifier row, all on that context. Values that only a battle could supply are fixed in the
 * constructor.
 */
using Game.Domain.Boosts;
using Velmora.Boosts;
using Velmora.ExpressionParser;
using static Game.Domain.CoreConstants.Buffs;

namespace Game.Domain.Buffs;

/// <summary>A kind of buff as descriptions tell of it: what it would do with values that a screen sets.</summary>
public sealed class BuffModel : Model<BuffDef, BuffData>
{
    [Inject] readonly LookupCollection<BuffModifierDef> modifierDefs;

    readonly FormulaContext<BigDouble> previewCtx;
    readonly Atom<BigDouble> lvl = new(0);
    readonly Atom<BigDouble> heroLvl = new(0);
    readonly Atom<BigDouble> heroHealth = new(0);
    readonly Atom<BigDouble> heroDamage = new(0);
    readonly Atom<BigDouble> levelPower = new(0);
    /// <summary>
    /// Starts at one, so a description that sets no stacks still shows the effect of a single
    /// stack.
    /// </summary>
    readonly Atom<BigDouble> stacks = new(1);
    readonly Atom<string> weaponType = new(nameof(Definitions.WeaponType.AR));
    readonly Atom<string> role = new(nameof(HeroRole.Damage));
    readonly Atom<bool> isOwner = new(true);

    public BuffModel(Lifetime lifetime, BuffDef def, BuffData data, AppSharedNumberFormulaContext formulas) : base(lifetime, def, data)
    {
        BuffBoostPreview = new(lifetime, AliveBuffModel.GetBoostOutputType);
        // The lambdas read the properties when a formula asks, so a weapon or role set after
        // construction still counts.
        previewCtx = new(lifetime, formulas, name => TargetKinds.FindVariable(name, () => WeaponType, () => Role));
        previewCtx.RegisterVariable(BuffVariables.BUFF_LVL, () => Lvl);
        previewCtx.RegisterVariable(BuffVariables.HERO_LVL, () => HeroLvl);
        previewCtx.RegisterVariable(BuffVariables.HERO_HEALTH, () => HeroHealth);
        // No living hero stands behind a preview, so this is a constant where a live buff takes
        // HealthRatio * 100. A formula that asks for more than 50 percent holds here, one that
        // asks for exactly 100 does not.
        previewCtx.RegisterVariable(BuffVariables.HERO_HEALTH_PERCENT, static () => 99);
        previewCtx.RegisterVariable(BuffVariables.HERO_DAMAGE, () => HeroDamage);
        previewCtx.RegisterVariable(BuffVariables.LEVEL_POWER, () => LevelPower);
        previewCtx.RegisterVariable(BuffVariables.LEVEL_TIME, static () => 1);
        previewCtx.RegisterVariable(BuffVariables.STACKS, () => Stacks);
        previewCtx.RegisterVariable(BuffVariables.IS_OWNER, () => IsOwner ? 1 : 0);
        // Formulas see a full stack whatever Stacks says: with 1 stack of 5 a live buff would give
        // 0 here.
        previewCtx.RegisterVariable(BuffVariables.IS_MAX_STACK, static () => 1);
        previewCtx.RegisterVariable(BuffVariables.BARRICADES_DESTROYED, static () => 1);
        previewCtx.RegisterVariable(BuffVariables.LOWER_HEALTH_HEROES, static () => 0);
        // A live modifier answers this name itself with the power of its ability. The preview
        // modifier knows only the ability level, so the name has to be known here.
        previewCtx.RegisterVariable(BuffVariables.POWER, static () => 1);
    }

    public string Key => Def.key;

    /// <summary>Whether only one target in the battle has it: a new one takes it from the last.</summary>
    public bool IsUnique => Def.isUnique;

    public BigDouble Lvl
    {
        get => lvl.Value;
        set => lvl.Value = value;
    }

    public BigDouble HeroLvl
    {
        get => heroLvl.Value;
        set => heroLvl.Value = value;
    }

    public BigDouble HeroHealth
    {
        get => heroHealth.Value;
        set => heroHealth.Value = value;
    }

    public BigDouble HeroDamage
    {
        get => heroDamage.Value;
        set => heroDamage.Value = value;
    }

    public BigDouble LevelPower
    {
        get => levelPower.Value;
        set => levelPower.Value = value;
    }

    public BigDouble Stacks
    {
        get => stacks.Value;
        set => stacks.Value = value;
    }

    /// <summary>The weapon of the hero who carries the buff.</summary>
    public string WeaponType
    {
        get => weaponType.Value;
        set => weaponType.Value = value;
    }

    /// <summary>The role of the same hero.</summary>
    public string Role
    {
        get => role.Value;
        set => role.Value = value;
    }

    /// <summary>Whether the hero who carries the buff also gave it.</summary>
    public bool IsOwner
    {
        get => isOwner.Value;
        set => isOwner.Value = value;
    }

    public int MaxStack => GetParameterValue(BuffParameter.BuffMaxStack).RoundToIntUnsafe();

    /// <summary>What the buff itself is like: how long it lasts, how often it stacks.</summary>
    public BoostCollection<BuffParameter> BuffBoostPreview { get; }

    /// <summary>
    /// Empty until Initialize has run, and afterwards too when no row names this kind.
    /// </summary>
    public IReadOnlyList<BuffModifierPreviewModel> Modifiers { get; private set; } = [];

    public override void Initialize()
    {
        base.Initialize();
        // Passes no condition, unlike the modifiers of a live buff, which are switched by their
        // state.
        Def.baseBoosts.ApplyTo(BuffBoostPreview, Lifetime, previewCtx, BoostInfos.Initial);
        Modifiers = [.. modifierDefs.Items.Where(def => def.buffKey == Key).Select(def => new BuffModifierPreviewModel(Lifetime, def, previewCtx))];
    }

    public BigDouble GetParameterValue(BuffParameter parameter) => BuffBoostPreview.GetValue(parameter);
}
