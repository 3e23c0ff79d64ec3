namespace Game.ECS.Components.Units;

/// <summary>What is seen when a unit changes place, each by the address of an effect.</summary>
public struct UnitTeleportEffectComponent
{
    /// <summary>Where it will appear, from the moment in which it makes up its mind.</summary>
    public string? ahead;

    public string vanish;
    public string appear;
}

public sealed class UnitTeleportEffectProvider : Provider<UnitTeleportEffectComponent>;
