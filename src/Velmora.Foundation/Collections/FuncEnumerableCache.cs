namespace Velmora.Collections;

/// <summary>Nothing in this game uses it. Assets that a function makes or finds, with a function that lists their paths.</summary>
public sealed class FuncEnumerableCache<T>(Func<string, T> getter, Func<IEnumerable<string>> pathsGetter) : FuncCache<T>(getter), IEnumerableCache<T>
{
    /// <inheritdoc/>
    public IEnumerable<string> EnumeratePaths() => pathsGetter();
}
