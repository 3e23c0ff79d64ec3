using Velmora.Numerics;

namespace Game.ECS.Components.Common;

/// The health of a hero or a unit, copied from its model every frame.
public struct HealthProviderComponent
{
    public BigDouble currentHealth;
    public BigDouble maxHealth;

    public readonly BigDouble percent => maxHealth > 0 ? currentHealth / maxHealth : 0;
}
