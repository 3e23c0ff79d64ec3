namespace Game.ECS.Components.Units;

/// What is seen when a unit changes place, each by the address of an effect.
public struct UnitTeleportEffectComponent
{
    /// Where it will appear, from the moment in which it makes up its mind.
    public string? ahead;

    public string vanish;
    public string appear;
}

public sealed class UnitTeleportEffectProvider : Provider<UnitTeleportEffectComponent>;
