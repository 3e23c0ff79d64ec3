namespace Velmora.UserData;

/// <summary>A saved record that keeps a collection of records, and whatever else a derived one adds.</summary>
public class UdRepo<T> : UdObject where T : UdObjectBase
{
    /// <summary>Makes an empty collection.</summary>
    public UdRepo(UdArgs args, Func<UdArgs, T> factory) : base(args) => Lookup = new UdDict<T>(Child("list"), factory);

    /// <summary>The collection.</summary>
    public UdDict<T> Lookup { get; }

    /// <summary>The record under a key; a missing one is an error.</summary>
    public T Get(string key) => Lookup.Get(key);
}
