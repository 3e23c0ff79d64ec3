namespace Game.ECS.Components.Units;

/// What a machine shows of how it fares.
public struct UnitWearComponent
{
    /// Seen when a third of its health is gone.
    public SceneObject? smoke;

    /// Seen when two thirds are gone.
    public SceneObject? fire;

    /// What shuts its weak spot for as long as a part of it is left.
    public SceneObject? cover;
}

public sealed class UnitWearProvider : Provider<UnitWearComponent>;
