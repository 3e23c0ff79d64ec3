/*
 * Collects the names that columns and formulas may refer to, so that a reference can be looked up
 * in a set. The constructor first takes in the table behind each public field of the GameDef and
 * only then builds the two sets of variable names, which draw on those rows. Of answers from the
 * dictionary that AddTable fills, and adds enumerations and groups of constants to it when they
 * are first asked for.
 */
using Game.Domain.Definitions;
using Velmora;
using Velmora.Collections;

namespace Game.Domain.Tests.Definitions;

/// <summary>Everything that a table can refer to.</summary>
sealed class KnownNames
{
    /// <summary>
    /// AddTable files row keys under the type of the row; Of files the other names under the type
    /// that declares them.
    /// </summary>
    readonly Dictionary<Type, HashSet<string>> keys = [];

    public KnownNames(GameDef tables)
    {
        // The cast to dynamic lets the runtime choose T from the actual collection, since GetValue
        // returns a plain object.
        foreach (var field in typeof(GameDef).GetFields())
            AddTable((dynamic)field.GetValue(tables)!);

        // What the models of all areas make known to formulas.
        Integers =
        [
            "tier_up_available", "level_up_available", "gear_up_due", "burst_up_due",
            "store_gifts_ready", "special_order_waits", "endless_towers_unlocked", "paid_user",
            .. Of(typeof(GameProperties.Booleans)), .. Of(typeof(GameProperties.Ints)), .. Of(typeof(AchievementDef)),
            AppGameProperties.Ints.Playtime.Name, AppGameProperties.Ints.HoursSinceInstall.Name, AppGameProperties.Booleans.HasSubscription.Name,
            .. tables.Features.Items.Select(def => $"F_{def.key}"),
            .. tables.Teams.Items.Select(def => $"{def.key}_is_complete"),
            .. tables.Currencies.Items.Select(def => $"{def.key}_collected_once"),
            .. tables.Summons.Items.Select(def => $"{def.key}_Available"),
            .. tables.RewardsPasses.Items.Select(def => $"{def.key}_completed_once"),
            .. tables.Tutorials.Items.Select(def => $"{def.key}_completed"),
            .. tables.Locations.Items.Select(def => $"{def.key}_is_defeated"),
            .. tables.Buffs.Items.Select(def => $"{def.key}_exists"),
        ];
        // Integers must be assigned before this, because its names are spread into the set.
        Numbers =
        [
            "location_unit_health",
            .. Integers, .. Of(typeof(GameProperties.Float)),
            .. tables.Properties.Items.Where(def => def.property != null).Select(def => def.key),
            .. tables.Currencies.Items.Select(def => $"{def.key}_gpm"),
        ];
    }

    public List<(string Key, object Record)> Rows { get; } = [];

    /// <summary>What conditions can read everywhere.</summary>
    public HashSet<string> Integers { get; }

    /// <summary>What formulas of amounts can read everywhere.</summary>
    public HashSet<string> Numbers { get; }

    /// <summary>The rows of a table, the members of an enumeration, or the constants of a group.</summary>
    public HashSet<string> Of(Type owner)
    {
        // A row type must be here before it is asked for. Otherwise its fields would be read as
        // constants, and GetValue(null) throws on an instance field.
        if (!keys.TryGetValue(owner, out var names))
            keys[owner] = names = owner.IsEnum
                ? [.. Enum.GetNames(owner)]
                : [.. owner.GetFields().Select(field => field.GetValue(null) as string ?? field.Name)];
        return names;
    }

    void AddTable<T>(LookupCollection<T> table)
    {
        foreach (var (key, record) in table)
            Rows.Add((key, record!));
        keys[typeof(T)] = [.. table.Items.Select(table.GetKeyForItem)];
    }
}
