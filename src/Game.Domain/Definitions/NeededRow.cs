using Engine.Hosting;

namespace Game.Domain.Definitions;

/// <summary>Checks rows that can't be used without another row that they name.</summary>
static class NeededRow
{
    /// <summary>Whether the named row exists, or none is named. Otherwise logs why the owner is left out.</summary>
    public static bool IsKnown<T>(string owner, string? key, Func<string, bool> exists)
    {
        if (key == null || exists(key))
            return true;
        Log.Error($"{owner} is left out: there is no {typeof(T).Name} '{key}'");
        return false;
    }

    public static bool IsKnown<T>(string owner, string? key, LookupCollection<T> rows) => IsKnown<T>(owner, key, found => rows.TryGet(found, out _));
}
