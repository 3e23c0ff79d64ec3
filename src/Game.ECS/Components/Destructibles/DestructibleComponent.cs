using Velmora.Numerics;

namespace Game.ECS.Components.Destructibles;

/// <summary>Something that can be shot to pieces: a barrel, a grenade in the air.</summary>
public struct DestructibleComponent
{
    /// <summary>The row in the table of destructibles.</summary>
    public string key;

    public BigDouble currentHealth;
}
