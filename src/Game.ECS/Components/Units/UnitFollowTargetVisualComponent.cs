namespace Game.ECS.Components.Units;

/// Shows that a unit guards another one.
public struct UnitFollowTargetVisualComponent
{
    public SceneObject visual;
}

public sealed class UnitFollowAllyVisualProvider : Provider<UnitFollowTargetVisualComponent>;
