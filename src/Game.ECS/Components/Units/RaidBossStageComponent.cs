namespace Game.ECS.Components.Units;

/// The stage on which the hub shows the bosses of special orders.
public struct RaidBossStageComponent
{
    public SceneObject stage;
    public Engine.Cameras.Camera camera;

    /// Where the boss stands that the player looks at.
    public Transform front;

    /// Where the one before and the one after him wait.
    public Transform left;
    public Transform right;
}

public sealed class RaidBossStageProvider : Provider<RaidBossStageComponent>;
