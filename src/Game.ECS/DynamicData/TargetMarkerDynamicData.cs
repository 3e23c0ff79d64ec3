using Engine.Reactive;

namespace Game.ECS.DynamicData;

/// <summary>Points out something that is worth a shot.</summary>
public abstract class TargetMarkerDynamicData(Lifetime lifetime) : WorldUiDynamicData
{
    /// <summary>From the camera.</summary>
    public Atom<float> Distance { get; } = new(0, lifetime);
}

/// <summary>A projectile that can be shot down.</summary>
public sealed class ShootTargetUiDynamicData(Lifetime lifetime) : TargetMarkerDynamicData(lifetime);

/// <summary>The weak spot of a raid boss.</summary>
public sealed class UnitCriticalPointDynamicData(Lifetime lifetime) : TargetMarkerDynamicData(lifetime);

/// <summary>The enemy that has raised the alarm.</summary>
public sealed class UnitAlarmSignDynamicData(Lifetime lifetime) : TargetMarkerDynamicData(lifetime);
