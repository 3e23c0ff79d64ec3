using Velmora.Numerics;

namespace Game.ECS.Components.Common;

/// <summary>What one shot of a hero or a unit does.</summary>
public struct DamageProviderComponent
{
    public BigDouble damage;
}
