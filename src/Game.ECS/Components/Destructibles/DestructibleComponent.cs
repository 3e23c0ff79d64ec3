using Game.Domain.Destructibles;
using Velmora.Numerics;

namespace Game.ECS.Components.Destructibles;

/// Something that can be shot to pieces: a barrel, a grenade in the air.
public struct DestructibleComponent(DestructibleModel model)
{
    public BigDouble currentHealth = model.MaxHealth;
    public BigDouble maxHealth = model.MaxHealth;
    public string key = model.Key;
}
