using System.Text.RegularExpressions;
using Engine.Assets;

/// <summary>What a check has found wrong with authored files, told so that their author finds it.</summary>
static class Faults
{
    /// <summary>Fails with all faults, each whole and on a line of its own.</summary>
    public static void AssertNone(IEnumerable<string> faults)
    {
        var list = string.Join('\n', faults);
        Assert.True(list == "", list);
    }

    /// <summary>The file and line where a name is first written in the content: in a folder, a file, or all files that begin with an address.</summary>
    public static string PlaceOf(string address, string name)
    {
        var root = AssetStore.FindContent();
        var start = Path.Combine(root, address);
        var whole = new Regex($@"(?<![\w/]){Regex.Escape(name)}(?![\w/])");
        var places =
            from path in (Directory.Exists(start) ? Directory.GetFiles(start, "*", SearchOption.AllDirectories) : Directory.GetFiles(Path.GetDirectoryName(start)!, Path.GetFileName(start) + "*")).Order()
            from line in File.ReadLines(path).Index()
            where whole.IsMatch(line.Item)
            select $"content/{Path.GetRelativePath(root, path).Replace('\\', '/')}({line.Index + 1})";
        return places.FirstOrDefault($"content/{address}");
    }
}
