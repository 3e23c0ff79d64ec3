namespace Game.ECS.Components.Units;

/// <summary>The stage on which the hub shows the bosses of special orders.</summary>
public struct RaidBossStageComponent
{
    public SceneObject stage;
    public Engine.Cameras.Camera camera;

    /// <summary>The place of the boss that the player looks at.</summary>
    public Transform front;

    /// <summary>The places of the bosses before and after that one.</summary>
    public Transform left;
    public Transform right;
}

public sealed class RaidBossStageProvider : Provider<RaidBossStageComponent>;
