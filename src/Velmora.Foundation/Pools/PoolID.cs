using Engine.Scenes;

namespace Velmora.Pools;

/// <summary>Remembers from which pool an object comes.</summary>
public sealed class PoolID : Component
{
    /// <summary>The number of the object's prefab while it is in use; 0 once it has been returned.</summary>
    public int PrefabInstanceID { get; set; }
}
