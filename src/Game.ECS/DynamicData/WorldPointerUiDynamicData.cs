using Engine.Reactive;

namespace Game.ECS.DynamicData;

/// <summary>The arrow at the edge of the screen that points to an enemy beyond it.</summary>
public sealed class WorldPointerUiDynamicData(Lifetime lifetime) : WorldUiDynamicData
{
    /// <summary>In degrees against the clock; 0 points up.</summary>
    public Atom<float> Rotation { get; } = new(0, lifetime);

    public Atom<bool> IsVisible { get; } = new(false, lifetime);
}
