using Game.ECS.Scripts;

namespace Game.ECS.Components.Units;

/// The unit leaves a picture of itself where it vanishes.
public struct UnitAfterImageComponent
{
    public AfterImage image;
}

public sealed class UnitAfterImageProvider : Provider<UnitAfterImageComponent>;
