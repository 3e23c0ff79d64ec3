namespace Game.ECS.Components.Movement;

/// <summary>How fast an actor may go now. It eases towards the desired speed.</summary>
public struct SpeedComponent
{
    public float value;
}

public struct DesiredSpeedComponent
{
    public float value;
}

public struct AccelerationComponent
{
    public float value;
}

/// <summary>Holds the acceleration back for a gentle start. It eases to 1 and is then removed.</summary>
public struct AccelerationMultComponent
{
    public float value;
}
