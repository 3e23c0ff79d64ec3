using System.Diagnostics;
using Engine.Assets;
using Engine.Hosting;
using Velmora.Collections;

namespace Velmora.DirtyDataEditor;

/// <summary>Reads definition tables from the authored files.</summary>
public static class DirtyDataCacheExtensions
{
    /// <summary>The records of every file whose path matches a pattern such as "Configs/*/heroes".</summary>
    /// <remarks>A "*" stands for letters and digits. Further files of a table have "$1", "$2" and so on behind its name.</remarks>
    public static LookupCollection<T> GetLookup<T>(this IEnumerableCache<TextAsset> cache, string pattern, Func<T, string> keySelector) =>
        cache.GetLookup(cache.EnumeratePaths().Where(path => IsMatch(path, pattern)).Order(StringComparer.Ordinal), keySelector);

    /// <summary>The records of one file.</summary>
    public static LookupCollection<T> GetLookup<T>(this ICache<TextAsset> cache, string path, Func<T, string> keySelector) =>
        cache.GetLookup([path], keySelector);

    /// <summary>The records of these files, in this order.</summary>
    public static LookupCollection<T> GetLookup<T>(this ICache<TextAsset> cache, IEnumerable<string> paths, Func<T, string> keySelector)
    {
        var records = new List<T>();
        var keys = new HashSet<string>();
        foreach (var path in paths)
        {
            var text = cache.Get(path).Text;
            var start = Stopwatch.GetTimestamp();
            DirtyDataParser.ParseRows(typeof(T), text, path, row =>
            {
                var record = (T)row;
                if (record is ICheckedRow { Fault: { } fault })
                    throw new DirtyDataParseException(fault);
                var key = keySelector(record);
                if (!keys.Add(key))
                    throw new DirtyDataParseException($"Another '{typeof(T).Name}' has the key '{key}'");
                records.Add(record);
            });
            Log.Info($"Parse {path} (List<{typeof(T).Name}>) in {MillisecondsSince(start)} ms ({records.Count} items)");
        }
        return new LookupCollection<T>(records, keySelector);
    }

    /// <summary>The one value that a whole file is, such as a record in braces. A fault in it is an error.</summary>
    public static T GetSingle<T>(this ICache<TextAsset> cache, string path)
    {
        var text = cache.Get(path).Text;
        var start = Stopwatch.GetTimestamp();
        var value = DirtyDataParser.Parse<T>(text, path);
        Log.Info($"Parse {path} ({typeof(T).Name}) in {MillisecondsSince(start)} ms");
        return value;
    }

    /// <summary>The same as a lookup by pattern, for a table that the game can't do without: it may be empty, but its file must be there.</summary>
    public static LookupCollection<T> GetRequiredLookup<T>(this IEnumerableCache<TextAsset> cache, string pattern, Func<T, string> keySelector) =>
        cache.EnumeratePaths().Any(path => IsMatch(path, pattern) && !path.Contains('$'))
            ? cache.GetLookup(pattern, keySelector)
            : throw new ContentException($"The table '{pattern}' is missing");

    static long MillisecondsSince(long start) => (long)Stopwatch.GetElapsedTime(start).TotalMilliseconds;

    // A pattern with a "*" may begin anywhere in the path.
    static bool IsMatch(ReadOnlySpan<char> path, string pattern)
    {
        if (!pattern.Contains('*'))
            return Fits(path, pattern);
        for (var start = 0; start < path.Length; start++)
            if (Fits(path[start..], pattern))
                return true;
        return false;
    }

    static bool Fits(ReadOnlySpan<char> path, ReadOnlySpan<char> pattern)
    {
        if (pattern.IsEmpty)
            return path.IsEmpty || path[0] == '$';
        if (pattern[0] != '*')
            return !path.IsEmpty && path[0] == pattern[0] && Fits(path[1..], pattern[1..]);
        return Fits(path, pattern[1..]) || !path.IsEmpty && char.IsAsciiLetterOrDigit(path[0]) && Fits(path[1..], pattern);
    }
}
