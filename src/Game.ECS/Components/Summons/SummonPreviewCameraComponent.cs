using Engine.Animation;
using Engine.Cameras;

namespace Game.ECS.Components.Summons;

/// The stage on which the box of a summon is opened.
public struct SummonPreviewCameraComponent
{
    /// Where the boxes stand.
    public Transform root;

    public Engine.Cameras.Camera camera;
    public SceneObject parentObject;

    /// Gets the stage ready while packs are opened, and puts it back afterwards.
    public Animator openSequencer;

    public VirtualCamera virtualCamera;

    /// Whether the stage is ready.
    public bool opened;
}

public sealed class SummonPreviewCameraProvider : Provider<SummonPreviewCameraComponent>;
