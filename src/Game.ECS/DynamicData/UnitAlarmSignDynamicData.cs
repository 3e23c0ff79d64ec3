using Engine.Reactive;

namespace Game.ECS.DynamicData;

/// The enemy that has raised the alarm.
public sealed class UnitAlarmSignDynamicData(Lifetime lifetime) : TargetMarkerDynamicData(lifetime);
