namespace Game.ECS.Components.Units;

/// The unit answers to alarms.
public struct UnitCanBeTriggeredMarker
{
    /// Also to those of other zones.
    public bool triggerInAllZones;
}

/// The unit has found out this hero. It raises the alarm as long as it lives.
public struct UnitEnemyDetectedMarker
{
    public Entity heroEntity;
}

/// The unit leaves its round now, to fight or to flee.
public struct UnitTriggeredMarker;

/// The alarm was raised in another zone: the unit stands still until the heroes come to its own.
public struct UnitShouldBeTriggeredMarker;

/// The unit that raised the alarm. For some seconds the player is shown who it was.
public struct UnitRaisedAlarmComponent
{
    public float duration;
}
