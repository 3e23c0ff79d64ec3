using Game.ECS.Scripts;

namespace Game.ECS.Components.Units;

/// <summary>The unit leaves a picture of itself where it vanishes.</summary>
public struct UnitAfterImageComponent
{
    public AfterImage image;
}

public sealed class UnitAfterImageProvider : Provider<UnitAfterImageComponent>;
