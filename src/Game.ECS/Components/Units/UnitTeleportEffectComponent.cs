namespace Game.ECS.Components.Units;

/// <summary>What is seen when a unit changes place, each by the address of an effect.</summary>
public struct UnitTeleportEffectComponent
{
    /// <summary>Shown at the new place from the moment in which the unit decides to go there.</summary>
    public string? ahead;

    public string vanish;
    public string appear;
}

public sealed class UnitTeleportEffectProvider : Provider<UnitTeleportEffectComponent>;
