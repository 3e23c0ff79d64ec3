namespace Velmora.DirtyDataEditor;

/// <summary>A fault in the text of a table.</summary>
/// <param name="Path">The table's path; empty for a text that comes from no file.</param>
/// <param name="Line">The line in the file, counted from 1.</param>
/// <param name="Key">The property at fault; empty when it is no single one.</param>
/// <param name="Message">What is wrong.</param>
public sealed record DirtyDataError(string Path, int Line, string Key, string Message)
{
    /// <inheritdoc/>
    public override string ToString() => $"{PlaceOf(Path, Line)}: {Message}";

    /// <summary>A place in a table, with the file as its author sees it.</summary>
    internal static string PlaceOf(string path, int line) => path == "" ? $"({line})" : $"content/{path}.txt({line})";
}
