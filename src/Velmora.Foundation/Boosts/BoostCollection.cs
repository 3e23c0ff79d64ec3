using System.Runtime.CompilerServices;
using Engine.Hosting;
using Engine.Reactive;
using Velmora.ExpressionParser;
using Velmora.Numerics;

namespace Velmora.Boosts;

/// <summary>The parameters of one owner, a hero or a weapon for instance, with the boosts that act on each.</summary>
/// <remarks>What acts on a shared collection acts on each that is made over it, but not the other way round. The parameters count up from 0.</remarks>
public sealed class BoostCollection<TKey>(
    Lifetime lifetime, Func<TKey, BoostOutputType>? outputTypeSelector = null, BoostCollection<TKey>? shared = null) : IHasLifetime
    where TKey : struct, Enum
{
    const string ValueName = "value";

    // Stands for a function where a boost needs a formula.
    static readonly FormulaBigDouble ValueFormula = new(ValueName);

    static readonly FormulaContext<BigDouble> NoNames = new(Lifetime.Eternal);

    static readonly int ParameterCount = Enum.GetValues<TKey>().Length;

    // Most parameters never get a boost. Whatever reads one of those runs again when any of them gets its first boost.
    readonly Atom<int> firstBoosts = new(0, lifetime);
    Boost?[]? boosts;

    /// <inheritdoc/>
    public Lifetime Lifetime => lifetime;

    /// <summary>The boosts of a parameter.</summary>
    public Boost Get(TKey key)
    {
        boosts ??= new Boost?[ParameterCount];
        return boosts[Unsafe.BitCast<TKey, int>(key)] ??= new Boost(lifetime, outputTypeSelector?.Invoke(key) ?? BoostOutputType.Value, shared?.Get(key));
    }

    /// <summary>How the value of a parameter reads.</summary>
    public BoostOutputType GetOutputType(TKey key) => Get(key).OutputType;

    /// <summary>The value of a parameter.</summary>
    public BigDouble GetValue(TKey key) => Find(key)?.Primary.Value ?? BigDouble.Zero;

    /// <summary>What the value of a parameter is made of, by kind.</summary>
    public BoostSummary GetSummary(TKey key) => Get(key).Primary.Summary;

    /// <summary>What the value of a parameter is made of, by source.</summary>
    public BoostDetails CreateDetails(TKey key) => Get(key).Primary.Details;

    /// <summary>Whether any boost acts on a parameter, be it switched off for now.</summary>
    public bool HasAnyBoost(TKey key) => Find(key)?.Primary.HasAnyBoost == true;

    /// <summary>Lets a boost act on a parameter until the lifetime ends.</summary>
    public void Register(Lifetime lt, TKey key, BoostData data)
    {
        var boost = Get(key);
        if (boost.IsEmpty)
            firstBoosts.Invalidate();
        boost.Register(lt, data);
    }

    /// <summary>Lets a boost out of a table act until the lifetime ends. Where the table has none, nothing happens.</summary>
    public void RegisterBoost(
        Lifetime lt, TKey key, BigDoubleBoostDef? boostDef, FormulaContext<BigDouble>? ctx, BoostInfo info, Computed<bool>? stateEnabled = null)
    {
        if (boostDef == null)
            return;
        if (ctx == null)
            Log.Error($"Context is null for {key}");
        else
            Register(lt, key, new BoostData(boostDef, ctx, info, stateEnabled));
    }

    /// <summary>Lets a function act until the lifetime ends. The parameter follows whatever the function reads.</summary>
    public void RegisterBoost(Lifetime lt, TKey key, BoostType type, Func<BigDouble> func, BoostInfo info)
    {
        var ctx = new FormulaContext<BigDouble>(lt);
        ctx.RegisterVariable(ValueName, func);
        var boostDef = type switch
        {
            BoostType.Additive => new BigDoubleBoostDef { additive = ValueFormula },
            BoostType.Multiplicative => new BigDoubleBoostDef { multiplicative = ValueFormula },
            BoostType.AdditivePercent => new BigDoubleBoostDef { additivePercent = ValueFormula },
            BoostType.MultiplicativePercent => new BigDoubleBoostDef { multiplicativePercent = ValueFormula },
            _ => throw new InvalidOperationException("Unknown boost type"),
        };
        RegisterBoost(lt, key, boostDef, ctx, info);
    }

    /// <summary>Adds a fixed amount until the lifetime ends. Zero is no boost.</summary>
    public void RegisterAdditiveValue(Lifetime lt, TKey key, BigDouble value, BoostInfo info)
    {
        if (value != BigDouble.Zero)
            Register(lt, key, new BoostData(new BigDoubleBoostDef { additive = new FormulaBigDouble(value) }, NoNames, info));
    }

    /// <summary>The boosts of a parameter, or nothing as long as there never were any.</summary>
    internal Boost? Find(TKey key)
    {
        if (boosts?[Unsafe.BitCast<TKey, int>(key)] is { } boost)
            return boost;
        if (shared?.Find(key) != null)
            return Get(key);
        _ = firstBoosts.Value;
        return null;
    }
}
