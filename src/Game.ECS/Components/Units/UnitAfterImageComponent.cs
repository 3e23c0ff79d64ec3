namespace Game.ECS.Components.Units;

/// The unit leaves a picture of itself where it vanishes.
public struct UnitAfterImageComponent
{
    /// Address of the picture's prefab.
    public string image;
}

public sealed class UnitAfterImageProvider : Provider<UnitAfterImageComponent>;
