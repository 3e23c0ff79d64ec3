using Velmora.Numerics;

namespace Game.ECS.Components.Common;

/// What one shot of a hero or a unit does.
public struct DamageProviderComponent
{
    public BigDouble damage;
}
