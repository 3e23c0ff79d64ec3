using Engine.Cameras;

namespace Game.ECS.Components.Units;

/// <summary>The camera that introduces a new unit.</summary>
public struct UnitPreviewCameraComponent
{
    public VirtualCamera previewCamera;
}

public sealed class UnitPreviewCameraProvider : Provider<UnitPreviewCameraComponent>;
