using Velmora.ExpressionParser;

namespace Game.Domain.Destructibles;

/// <summary>Something that can be shot to pieces besides enemies.</summary>
public sealed class DestructibleModel : Model<DestructibleDef, DestructibleData>
{
    readonly Computed<BigDouble> damage;
    readonly Computed<BigDouble> maxHealth;
    readonly Computed<float> radius;

    public DestructibleModel(Lifetime lifetime, DestructibleDef def, DestructibleData data, AppSharedNumberFormulaContext formulas) : base(lifetime, def, data)
    {
        var ctx = new FormulaContext<BigDouble>(lifetime, formulas);
        damage = new(lifetime, () => def.damageFormula?.Calc(ctx) ?? 0);
        maxHealth = new(lifetime, () => def.maxHp.Calc(ctx));
        radius = new(lifetime, () => def.radius?.Calc(ctx).ToFloatUnsafe() ?? 0);
    }

    public string Key => Def.key;
    public string? Prefab => Def.prefab;
    public string? ExplosionPrefab => Def.explosionPrefab;
    public float DestroyTime => Def.destroyTime;

    /// <summary>The seconds in which nothing harms it yet.</summary>
    public float InvulnerabilityTime => Def.invulnerabilityTime;

    public bool ShootTarget => Def.shootTarget;
    public DestructibleTypes DestructibleType => Def.destructibleType;

    /// <summary>The damage of its explosion, in percent of the health that an enemy has left.</summary>
    public BigDouble Damage => damage.Value;

    public BigDouble MaxHealth => maxHealth.Value;
    public float Radius => radius.Value;
}
