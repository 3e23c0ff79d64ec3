using Velmora.Numerics;

namespace Game.ECS.Components.Destructibles;

/// Something that can be shot to pieces: a barrel, a grenade in the air.
public struct DestructibleComponent
{
    /// The row in the table of destructibles.
    public string key;

    public BigDouble currentHealth;
}
