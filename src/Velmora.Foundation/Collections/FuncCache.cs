namespace Velmora.Collections;

/// <summary>Assets that a function makes or finds.</summary>
public class FuncCache<T>(Func<string, T> getter) : ICache<T>
{
    /// <inheritdoc/>
    public T Get(string path) => getter(path);
}
