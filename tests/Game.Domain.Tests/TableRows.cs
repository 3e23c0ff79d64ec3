namespace Game.Domain.Tests;

static class TableRows
{
    /// <summary>A row that says only what a test is about; the usual columns fill the rest.</summary>
    public static string Write(string key, string[] columns, string[] usual)
    {
        var others = usual.Where(column => !columns.Any(own => own.StartsWith(column.Split(':')[0] + ':', StringComparison.Ordinal)));
        return string.Join('\n', [$"---\nkey: \"{key}\"", .. columns, .. others, ""]);
    }
}
