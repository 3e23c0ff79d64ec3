using Engine.Reactive;

namespace Game.ECS.DynamicData;

/// The arrow at the edge of the screen that points to an enemy beyond it.
public sealed class WorldPointerUiDynamicData(Lifetime lifetime) : WorldUiDynamicData
{
    /// In degrees against the clock; 0 points up.
    public Atom<float> Rotation { get; } = new(0, lifetime);

    public Atom<bool> IsVisible { get; } = new(false, lifetime);
}
