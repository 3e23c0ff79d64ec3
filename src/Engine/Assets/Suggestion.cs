namespace Engine.Assets;

/// <summary>Finds what an author probably meant.</summary>
public static class Suggestion
{
    /// <summary>The known name that comes closest to a mistyped one, as " (did you mean 'Collider'?)"; nothing when none is close.</summary>
    public static string For(string written, IEnumerable<string> known)
    {
        var closest = known.MinBy(name => Distance(written, name));
        return closest != null && Distance(written, closest) <= 1 + written.Length / 4 ? $" (did you mean '{closest}'?)" : "";
    }

    // The number of letters to add, drop or change; capitals don't count.
    static int Distance(string from, string to)
    {
        var row = Enumerable.Range(0, to.Length + 1).ToArray();
        for (var i = 0; i < from.Length; i++)
        {
            var diagonal = row[0]++;
            for (var j = 0; j < to.Length; j++)
            {
                var changed = diagonal + (char.ToLowerInvariant(from[i]) == char.ToLowerInvariant(to[j]) ? 0 : 1);
                diagonal = row[j + 1];
                row[j + 1] = Math.Min(changed, Math.Min(row[j], diagonal) + 1);
            }
        }
        return row[to.Length];
    }
}
