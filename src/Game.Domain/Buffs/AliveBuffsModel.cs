using Game.Domain.Boosts;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Buffs;

/// <summary>The buffs of the running battle. A cancelled one stays until the battle is over.</summary>
public sealed class AliveBuffsModel : KeyedMultiInstanceModel<BuffDef, AliveBuffData, AliveBuffModel>
{
    readonly Computed<AliveBuffModel[]> active;

    public AliveBuffsModel(Lifetime lifetime, LookupCollection<BuffDef> defs, GameData gameData, AppSharedFormulaContext formulas)
        : base(lifetime, defs, gameData.AliveBuffs.Lookup, static record => record.Key.Value)
    {
        active = new(lifetime, () => [.. Values.Where(static buff => buff.IsActive)]);
        foreach (var (key, _) in defs)
        {
            var exists = new Computed<int>(lifetime, () => Array.Exists(Active, buff => buff.Key == key) ? 1 : 0);
            formulas.RegisterVariable($"{key}_exists", () => exists.Value);
        }
    }

    /// <summary>The buffs that still act.</summary>
    internal AliveBuffModel[] Active => active.Value;

    /// <summary>The buffs that a hero or an enemy has now.</summary>
    public IEnumerable<AliveBuffModel> SelectByTarget(string targetGuid) => Active.Where(buff => buff.TargetGuid == targetGuid);

    /// <summary>Lets the boosts of a row act on all buffs with a key until the lifetime ends, on each while the condition holds.</summary>
    public void RegisterBoosts(
        string? buffKey, Lifetime lifetime, BuffBoostsDef table, FormulaContext<BigDouble> ctx, BoostInfo info,
        Func<AliveBuffModel, bool> stateEnabled) =>
        ProcessEachWithKey(lifetime, buffKey, buff =>
        {
            // The lifetime outlasts many buffs: without a nested one it would collect their boosts.
            var boost = lifetime.CreateNested();
            buff.Lifetime.Register(boost);
            buff.RegisterBoost(boost.Lifetime, table, ctx, info, new Computed<bool>(boost.Lifetime, () => stateEnabled(buff)));
        });
}
