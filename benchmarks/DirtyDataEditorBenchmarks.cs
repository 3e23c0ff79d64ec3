/*
 * Times how definition tables become Row objects. Run has Table write the texts in memory, so no
 * disk is involved, and puts a cache over them; ReadAll asks it for a lookup of each table. The
 * first read is timed and printed by itself, because it carries the one-time costs of the runtime
 * and would distort the measured case.
 */
using System.Diagnostics;
using System.Text;
using Engine.Assets;
using Velmora.Collections;
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;
using Velmora.Numerics;

namespace Benchmarks;

/// <summary>Reads all definition tables, as every start of the game does.</summary>
public sealed class DirtyDataEditorBenchmarks : IBenchmarks
{
    const int TableCount = 44;
    const int RowCount = 60;

    public string Area => "Definitions";

    public void Run(Report report)
    {
        var files = Enumerable.Range(0, TableCount)
            .ToDictionary(table => $"Configs/main/table{table}", table => new TextAsset(Encoding.UTF8.GetBytes(Table(table))));
        // The cache gets one function that finds the asset of a path and one that lists all paths.
        var tables = new FuncEnumerableCache<TextAsset>(path => files[path], () => files.Keys);
        var start = Stopwatch.GetTimestamp();
        ReadAll(tables);
        Console.WriteLine($"  the first read, with all that .NET does once: {Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms");
        report.Measure($"Read {TableCount} tables of {RowCount} rows with 12 properties", "50 ms", 1, () => ReadAll(tables));
    }

    /// <summary>
    /// The row count is checked so that a failed parse stops the run with the parser's first error,
    /// instead of yielding a time for incomplete tables.
    /// </summary>
    static void ReadAll(FuncEnumerableCache<TextAsset> tables)
    {
        for (var table = 0; table < TableCount; table++)
            if (tables.GetLookup<Row>($"Configs/*/table{table}", row => row.key).Items.Count != RowCount)
                throw new InvalidOperationException(DirtyDataParser.Errors[0].ToString());
    }

    static string Table(int table)
    {
        var text = new StringBuilder();
        // With two dollar signs only double braces are filled in, so the single braces of price
        // stay in the text. The blank last line ends a row with a line break, without which the
        // next --- would join the line of is_hidden.
        for (var row = 0; row < RowCount; row++)
            text.Append($$"""
                ---
                key: "row_{{row}}"
                title: "ROW_{{row}}_TITLE"
                icon: "icons/table{{table}}/row {{row}}"
                day: "Tuesday"
                order: {{row}}
                speed: 1.25
                health: {{row * 100}}
                damage: "{{row}} * 1.15 ^ n"
                condition: "tutorial_done AND level >= {{row}}"
                price: {gold: "{{row}} * 100", gems: "5"}
                tags: ["starter", "ranged"]
                is_hidden: false

                """);
        return text.ToString();
    }

    /// <summary>
    /// The name in the attribute, not that of the field, must match the key in Table, as is_hidden
    /// and isHidden show. In row 3, health is the plain number 300, while damage keeps the formula
    /// "3 * 1.15 ^ n".
    /// </summary>
    [DDEObject]
    public sealed class Row
    {
        [DDE("key")] public string key = "";
        [DDE("title")] public string title = "";
        [DDE("icon")] public string icon = "";
        [DDE("day")] public DayOfWeek day;
        [DDE("order")] public int order;
        [DDE("speed")] public float speed;
        [DDE("health")] public BigDouble health;
        [DDE("damage")] public FormulaBigDouble? damage;
        [DDE("condition")] public FormulaPredicate? condition;
        [DDE("price")] public Dictionary<string, FormulaBigDouble>? price;
        [DDE("tags")] public List<string>? tags;
        [DDE("is_hidden")] public bool isHidden;
    }
}
