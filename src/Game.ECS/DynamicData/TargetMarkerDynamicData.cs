using Engine.Reactive;

namespace Game.ECS.DynamicData;

/// Points out something that is worth a shot.
public abstract class TargetMarkerDynamicData(Lifetime lifetime) : WorldUiDynamicData
{
    /// From the camera.
    public Atom<float> Distance { get; } = new(0, lifetime);
}

/// A projectile that can be shot down.
public sealed class ShootTargetUiDynamicData(Lifetime lifetime) : TargetMarkerDynamicData(lifetime);

/// The weak spot of a raid boss.
public sealed class UnitCriticalPointDynamicData(Lifetime lifetime) : TargetMarkerDynamicData(lifetime);

/// The enemy that has raised the alarm.
public sealed class UnitAlarmSignDynamicData(Lifetime lifetime) : TargetMarkerDynamicData(lifetime);
