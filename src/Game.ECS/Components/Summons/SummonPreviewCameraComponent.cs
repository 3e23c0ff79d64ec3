using Engine.Animation;
using Engine.Cameras;

namespace Game.ECS.Components.Summons;

/// <summary>The stage for a <see cref="Systems.Summons.SummonPreviewSystem"/>. Only the gallery shows it.</summary>
public struct SummonPreviewCameraComponent
{
    /// <summary>Where the boxes stand.</summary>
    public Transform root;

    public Engine.Cameras.Camera camera;
    public SceneObject parentObject;

    /// <summary>Gets the stage ready while packs are opened, and puts it back afterwards.</summary>
    public Animator openSequencer;

    public VirtualCamera virtualCamera;

    /// <summary>Whether the stage is ready.</summary>
    public bool opened;
}

public sealed class SummonPreviewCameraProvider : Provider<SummonPreviewCameraComponent>;
