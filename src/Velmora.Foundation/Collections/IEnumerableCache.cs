namespace Velmora.Collections;

/// <summary>Assets by path, whose paths can be listed.</summary>
public interface IEnumerableCache<out T> : ICache<T>
{
    /// <summary>The path of every asset.</summary>
    IEnumerable<string> EnumeratePaths();
}
