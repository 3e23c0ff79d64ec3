using Engine.Reactive;

namespace Game.ECS.DynamicData;

/// <summary>An enemy that searches for the heroes.</summary>
public sealed class UnitAttentionStatusBarUiDynamicData(Lifetime lifetime) : TargetMarkerDynamicData(lifetime)
{
    /// <summary>Seconds until it has found them out.</summary>
    public Atom<float> CurrentTriggerDuration { get; } = new(0, lifetime);

    /// <summary>How many there were at first.</summary>
    public Atom<float> MaxTriggerDuration { get; } = new(1, lifetime);
}
