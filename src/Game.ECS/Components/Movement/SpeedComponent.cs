namespace Game.ECS.Components.Movement;

/// How fast an actor may go now. It eases towards the desired speed.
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

/// Holds the acceleration back for a gentle start. It eases to 1 and is then removed.
public struct AccelerationMultComponent
{
    public float value;
}
