/*
 * Compares the comments at the top of the content tables with the columns declared by the row
 * types and with the fields that code reads. ReadTables pairs each table's text with its columns,
 * found by reflection. Explained and the Idle pattern take the column names out of the comments.
 * Both tests gather their findings in one list and fail at the end, so a run shows them together.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Engine.Assets;
using Game.Domain.Definitions;
using Velmora.Collections;
using Velmora.DirtyDataEditor;

namespace Game.Tests;

/// <summary>Each table explains its columns at its top, for whoever writes a row. Here this is held against what the game reads.</summary>
[Trait("Checks", "Content")]
public sealed partial class TableColumnsTests
{
    readonly List<string> faults = [];

    [Fact]
    public void Every_table_explains_its_columns()
    {
        foreach (var (path, text, columns) in ReadTables())
        {
            Compare("Needed", static column => !column.HasDefaultValue);
            Compare("Optional", static column => column.HasDefaultValue);

            void Compare(string part, Func<DDEAttribute, bool> isIn)
            {
                // Both directions are checked: a column without an explanation, and an explained
                // name that is no column of this part. An optional column listed under "Needed"
                // therefore gives two faults, one in each part.
                string[] known = [.. columns.Keys.Where(isIn).Select(static column => column.Key)];
                var explained = Explained(text, part);
                var place = Faults.PlaceOf(path, $"# {part}:");
                faults.AddRange(known.Except(explained).Select(name => $"{place}: '{name}' is missing after '# {part}:'"));
                faults.AddRange(explained.Except(known).Select(name => $"{place}: '{name}' after '# {part}:' is no such column{Suggestion.For(name, known)}"));
            }
        }
        Faults.AssertNone(faults);
    }

    // It may wait for its first reader, but nobody should wonder why it does nothing.
    [Fact]
    public void A_table_says_which_columns_nothing_reads()
    {
        var read = ContentUseTests.FindFieldsRead();
        foreach (var (path, text, columns) in ReadTables())
        {
            // A field is known by its declaring type and its name, so an inherited column is
            // looked up under the base type.
            var idle = columns.Where(column => !read.Contains((column.Value.DeclaringType!.Name, column.Value.Name))).Select(static column => column.Key.Key).ToList();
            // "A, B and C" becomes "A, B, C" and then three names. Without such a line the group
            // is empty and so is the list.
            var told = Idle().Match(text).Groups[1].Value.Replace(" and ", ", ").Split(", ", StringSplitOptions.RemoveEmptyEntries);
            var place = Faults.PlaceOf(path, told.Length > 0 ? "# Nothing reads" : "# Needed:");
            faults.AddRange(idle.Except(told).Select(name => $"{place}: nothing reads '{name}', so there should be a line '# Nothing reads {string.Join(", ", idle)}'"));
            faults.AddRange(told.Except(idle).Select(name => $"{place}: '{name}' is read, or is no column"));
        }
        Faults.AssertNone(faults);
    }

    static IEnumerable<(string Path, string Text, Dictionary<DDEAttribute, FieldInfo> Columns)> ReadTables()
    {
        var assets = GameContent.Open();
        var tables = new List<string>();
        // The tables are built for the sake of the calls to Read, which note the paths in the
        // order of loading.
        _ = new GameDef(new FuncEnumerableCache<TextAsset>(Read, () => assets.Addresses("Configs")));
        return
            from table in typeof(GameDef).GetFields().Zip(tables)
            let row = table.First.FieldType.GenericTypeArguments[0]
            where !row.IsDefined(typeof(DDEBaseAttribute)) // of several kinds, each with columns of its own
            select ($"{table.Second}.txt", assets.Load<TextAsset>(table.Second).Text, row.GetFields()
                .Where(static field => field.IsDefined(typeof(DDEAttribute)))
                .ToDictionary(static field => field.GetCustomAttribute<DDEAttribute>()!));

        // In the order of the fields. Further files of a table have no explanation of their own.
        TextAsset Read(string path)
        {
            // Fields and paths are paired by position, so one path too many would give all later
            // fields the wrong table.
            if (!path.Contains('$'))
                tables.Add(path);
            return assets.Load<TextAsset>(path);
        }
    }

    static string[] Explained(string text, string part)
    {
        // The list may go on over lines that begin with "#" and three spaces, and it ends with a
        // full stop at the end of a line. Without a match the result is empty, and the columns of
        // that part are reported as missing.
        var list = Regex.Match(text, $@"^# {part}: (.+(?:\n#   .+)*)\.$", RegexOptions.Multiline).Groups[1].Value;
        // One pass removes the innermost brackets only. "(a (b) c)" first loses "(b)" and then the
        // rest, so commas inside remarks do not split the list.
        while (Remark().IsMatch(list))
            list = Remark().Replace(list, "");
        return [.. list.Replace("\n#", "").Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)];
    }

    [GeneratedRegex(@"^# Nothing reads ([\w, ]+)", RegexOptions.Multiline)]
    private static partial Regex Idle();

    [GeneratedRegex(@"\([^()]*\)")]
    private static partial Regex Remark();
}
