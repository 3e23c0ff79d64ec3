using Game.Domain.Boosts;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Units;

/// <summary>A kind of enemy, as strong as it is in the present location.</summary>
public sealed class UnitModel(Lifetime lifetime, UnitDef def, UnitData data) : Model<UnitDef, UnitData>(lifetime, def, data)
{
    readonly UnitStats stats = new(lifetime, def);

    public string Key => Def.key;

    /// <summary>The group in which the kind comes.</summary>
    public string Spawn => Def.spawn;

    public string? WeaponKey => Def.weaponKey;
    public string Prefab => Def.prefab;
    public UnitDangerType DangerType => Def.dangerType;
    public UnitType Type => Def.type;
    public UnitRarity Rarity => Def.rarity;
    public bool IsConjured => Def.isConjured;
    public bool IsChild => Def.isChild;
    public bool IsBoss => DangerType != UnitDangerType.Normal;
    public bool IsMiniBoss => DangerType == UnitDangerType.Miniboss;
    public bool IsRaidBoss => DangerType == UnitDangerType.Raidboss;
    public bool IsFlying => Type == UnitType.Flying;
    public float RotationSpeed { get; } = def.rotationSpeed.ToFloatUnsafe();

    public int GlobalKillCount => Data.GlobalKillCount.Value;
    public bool DefeatedAtLeastOnce => GlobalKillCount > 0;

    public BigDouble MaxHealth => stats.Get(UnitParameter.UnitMaxHealth);
    public BigDouble Damage => stats.Get(UnitParameter.UnitDamage);

    /// <summary>Only whether the kind ever fell matters, not how often.</summary>
    internal void MarkDefeated()
    {
        if (!DefeatedAtLeastOnce)
            Data.GlobalKillCount.Value++;
    }

    /// <summary>Lets the boosts of a row act until the lifetime ends.</summary>
    public void RegisterBoost(Lifetime lifetime, BoostsBaseDef<UnitParameter> table, FormulaContext<BigDouble> ctx, BoostInfo info) =>
        stats.Register(lifetime, table, ctx, info);
}
