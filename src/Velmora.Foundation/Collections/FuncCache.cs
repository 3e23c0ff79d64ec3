namespace Velmora.Collections;

/// <summary>Nothing in this game uses it. Assets that a function makes or finds.</summary>
public class FuncCache<T>(Func<string, T> getter) : ICache<T>
{
    /// <inheritdoc/>
    public T Get(string path) => getter(path);
}
