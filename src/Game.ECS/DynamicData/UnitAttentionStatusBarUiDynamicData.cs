using Engine.Reactive;

namespace Game.ECS.DynamicData;

/// An enemy that searches for the heroes.
public sealed class UnitAttentionStatusBarUiDynamicData(Lifetime lifetime) : TargetMarkerDynamicData(lifetime)
{
    /// Seconds until it has found them out.
    public Atom<float> CurrentTriggerDuration { get; } = new(0, lifetime);

    /// How many there were at first.
    public Atom<float> MaxTriggerDuration { get; } = new(1, lifetime);
}
