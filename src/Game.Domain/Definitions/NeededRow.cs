using Engine.Hosting;

namespace Game.Domain.Definitions;

/// <summary>Some rows can't be used without another one that they name.</summary>
static class NeededRow
{
    /// <summary>Whether the other one exists, if any is named. The log says for what a row is left out.</summary>
    public static bool IsKnown<T>(string owner, string? key, Func<string, bool> exists)
    {
        if (key == null || exists(key))
            return true;
        Log.Error($"{owner} is left out: there is no {typeof(T).Name} '{key}'");
        return false;
    }

    public static bool IsKnown<T>(string owner, string? key, LookupCollection<T> rows) => IsKnown<T>(owner, key, found => rows.TryGet(found, out _));
}
