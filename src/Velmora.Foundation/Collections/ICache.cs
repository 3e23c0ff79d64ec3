namespace Velmora.Collections;

/// <summary>Assets by path.</summary>
public interface ICache<out T>
{
    /// <summary>The asset under a path. An unknown path is an error.</summary>
    T Get(string path);
}
