namespace Game.ECS.Components.Units;

/// <summary>The stage on which the hub shows the bosses of special orders.</summary>
public struct RaidBossStageComponent
{
    public SceneObject stage;
    public Engine.Cameras.Camera camera;

    /// <summary>Where the boss stands that the player looks at.</summary>
    public Transform front;

    /// <summary>Where the one before and the one after him wait.</summary>
    public Transform left;
    public Transform right;
}

public sealed class RaidBossStageProvider : Provider<RaidBossStageComponent>;
