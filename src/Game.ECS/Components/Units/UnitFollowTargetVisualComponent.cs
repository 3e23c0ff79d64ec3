namespace Game.ECS.Components.Units;

/// <summary>Shows that a unit guards another one.</summary>
public struct UnitFollowTargetVisualComponent
{
    public SceneObject visual;
}

public sealed class UnitFollowAllyVisualProvider : Provider<UnitFollowTargetVisualComponent>;
