namespace Game.ECS.Components.Units;

/// <summary>What a machine shows of how it fares.</summary>
public struct UnitWearComponent
{
    /// <summary>Seen when a third of its health is gone.</summary>
    public SceneObject? smoke;

    /// <summary>Seen when two thirds are gone.</summary>
    public SceneObject? fire;

    /// <summary>What shuts its weak spot for as long as a part of it is left.</summary>
    public SceneObject? cover;
}

public sealed class UnitWearProvider : Provider<UnitWearComponent>;
