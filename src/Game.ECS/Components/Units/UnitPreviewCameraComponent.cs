using Engine.Cameras;

namespace Game.ECS.Components.Units;

/// The camera that introduces a new unit.
public struct UnitPreviewCameraComponent
{
    public VirtualCamera previewCamera;
}

public sealed class UnitPreviewCameraProvider : Provider<UnitPreviewCameraComponent>;
