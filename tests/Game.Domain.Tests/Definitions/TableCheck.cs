/*
 * Loads the tables, then walks their rows by reflection and gathers a sentence for each name that
 * leads nowhere. FindFaults goes through the rows of KnownNames; CheckRecord takes the columns of
 * a row and hands their values to Check, which calls itself for collections and goes back to
 * CheckRecord for nested objects. The leaves are CheckKey, CheckAsset and CheckVariable, which add
 * to the shared list of faults. They get the place from Find, which depends on the row field being
 * set beforehand.
 */
using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;
using Engine.Assets;
using Engine.Reactive;
using Game.Domain.Definitions;
using Velmora.Collections;
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;
using Velmora.Numerics;

namespace Game.Domain.Tests.Definitions;

/// <summary>Reads all tables and follows every name in them: columns, rows of other tables, assets, variables of formulas, and the rows that the code relies on.</summary>
sealed class TableCheck
{
    readonly IEnumerableCache<TextAsset> files;
    readonly AssetStore assets = new(AssetStore.FindContent());
    readonly KnownNames names;
    readonly List<string> faults = [];
    /// <summary>
    /// Key of the row under check. Find searches only below this key, so it must be set before
    /// CheckRecord runs.
    /// </summary>
    string row = "";

    TableCheck(IEnumerableCache<TextAsset> files)
    {
        this.files = files;
        names = new KnownNames(new GameDef(files));
    }

    public static IEnumerable<string> FindFaults(IEnumerableCache<TextAsset> files)
    {
        // The parser keeps its errors in a static collection, so those of an earlier check must go
        // before the constructor reads the tables.
        DirtyDataParser.Errors.Clear();
        var check = new TableCheck(files);
        foreach (var (key, record) in check.names.Rows)
        {
            check.row = key;
            // Names on the row's type serve its amount formulas only; conditions and whole numbers
            // start with none of their own.
            check.CheckRecord(record, record.GetType().GetCustomAttribute<VariablesAttribute>()?.Names ?? [], []);
        }
        check.CheckConstants(typeof(CoreConstants));
        // The query runs only when the caller enumerates it, so go through the result before the
        // next check clears the parser's errors.
        return DirtyDataParser.Errors.Select(error => error.ToString()).Concat(check.faults).Distinct().Order(StringComparer.Ordinal);
    }

    void CheckRecord(object record, string[] variables, string[] conditionVariables)
    {
        foreach (var column in record.GetType().GetFields().Where(field => field.IsDefined(typeof(DDEAttribute))))
        {
            if (column.GetCustomAttribute<AssetOfAttribute>() is { } asset && column.GetValue(record) is string address)
                CheckAsset(asset.Label, address);
            var own = column.GetCustomAttribute<VariablesAttribute>()?.Names;
            // Names given on a column replace both inherited lists instead of adding to them.
            Check(column.GetValue(record), column.GetCustomAttribute<KeyOfAttribute>()?.Owners, own ?? variables, own ?? conditionVariables);
        }
    }

    void Check(object? value, Type[]? owners, string[] variables, string[] conditionVariables)
    {
        switch (value)
        {
            // One column may hold several keys, so "A;B" is checked as A and as B. Text without
            // owners matches no case and passes unchecked.
            case string text when owners != null:
                foreach (var key in text.Split(';'))
                    CheckKey(owners, key);
                break;
            // Calc is run only for the variables it asks for; its result is dropped. A formula
            // that is not valid is passed over here.
            case FormulaBigDouble { IsValid: true } formula:
                formula.Calc(new FormulaContext<BigDouble>(Lifetime.Eternal, null, name => CheckVariable<BigDouble>(name, variables, names.Numbers)));
                break;
            case FormulaPredicate { IsValid: true } condition:
                condition.Calc(new FormulaContext<int>(Lifetime.Eternal, null, name => CheckVariable<int>(name, conditionVariables, names.Integers)));
                break;
            case FormulaInt { IsValid: true } formula:
                formula.Calc(new FormulaContext<int>(Lifetime.Eternal, null, name => CheckVariable<int>(name, conditionVariables, names.Integers)));
                break;
            // This case must stand before IDictionary, which would match too and check the keys
            // instead of the values.
            case Dictionary<string, string> keys:
                Check(keys.Values, owners, variables, conditionVariables);
                break;
            // The owners describe the keys, as in a price of currency to formula, so the values go
            // on without them. Were this case below IEnumerable, the entries would come as pairs
            // and neither half would be checked.
            case IDictionary amounts:
                Check(amounts.Keys, owners, variables, conditionVariables);
                Check(amounts.Values, null, variables, conditionVariables);
                break;
            case IEnumerable items and not string:
                foreach (var item in items)
                    Check(item, owners, variables, conditionVariables);
                break;
            case not null when value.GetType().IsDefined(typeof(DDEObjectAttribute)):
                CheckRecord(value, variables, conditionVariables);
                break;
        }
    }

    void CheckKey(Type[] owners, string key)
    {
        // With several owners, it is enough that one of them knows the key.
        string[] known = [.. owners.SelectMany(names.Of)];
        if (!known.Contains(key))
            faults.Add($"{Find(key)}: '{key}' is no {string.Join(" or ", owners.Select(static owner => owner.Name))}{Suggestion.For(key, known)}");
    }

    void CheckAsset(string label, string address)
    {
        var known = assets.Addresses(label);
        if (!known.Contains(address))
            faults.Add($"{Find(address)}: '{address}' is none of the {label}{Suggestion.For(address, known)}");
    }

    Func<T> CheckVariable<T>(string name, string[] own, HashSet<string> shared)
    {
        if (!own.Contains(name) && !shared.Contains(name))
            faults.Add($"{Find(name)}: '{name}' is nothing that this formula can read{Suggestion.For(name, own.Concat(shared))}");
        // The formula still needs a value to finish its calculation, so each variable reads as
        // zero.
        return () => default!;
    }

    void CheckConstants(Type group)
    {
        // An attribute on the constant wins over that of its group. The pattern accepts exactly
        // one owner, so a constant with two is passed over.
        foreach (var constant in group.GetFields())
            if ((constant.GetCustomAttribute<KeyOfAttribute>() ?? group.GetCustomAttribute<KeyOfAttribute>())?.Owners is [var owner])
                if (constant.GetValue(null) is string key && !names.Of(owner).Contains(key))
                    faults.Add($"The code relies on a {owner.Name} '{key}'");
        // A nested group is judged by its own attributes; those of the outer group are not handed
        // down.
        foreach (var inner in group.GetNestedTypes())
            CheckConstants(inner);
    }

    // The place of a word in the row that is being checked.
    string Find(string word)
    {
        foreach (var path in files.EnumeratePaths())
        {
            var isRow = false;
            foreach (var (index, line) in files.Get(path).Text.Split('\n').Index())
            {
                // A row lasts until the next line that starts with a key. TrimEnd removes the
                // carriage return that splitting at the line feed leaves behind.
                if (line.StartsWith("key: "))
                    isRow = line.TrimEnd() == $"key: \"{row}\"";
                // Word boundaries keep 'Buck' from being found in 'Bucks'. The index starts at 0,
                // so the third line of a file is reported as (3).
                if (isRow && Regex.IsMatch(line, $@"\b{Regex.Escape(word)}\b"))
                    return $"content/{path}.txt({index + 1})";
            }
        }
        // If the word stands in no row of that key, the key itself has to do as the place.
        return row;
    }
}
