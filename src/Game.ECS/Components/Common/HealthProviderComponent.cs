using Velmora.Numerics;

namespace Game.ECS.Components.Common;

/// <summary>The health of a hero or a unit, copied from its model every frame.</summary>
public struct HealthProviderComponent
{
    public BigDouble currentHealth;
    public BigDouble maxHealth;

    public readonly BigDouble percent => maxHealth > 0 ? currentHealth / maxHealth : 0;
}
