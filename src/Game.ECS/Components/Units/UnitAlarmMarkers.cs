namespace Game.ECS.Components.Units;

/// <summary>The unit answers to alarms.</summary>
public struct UnitCanBeTriggeredMarker
{
    /// <summary>Also to those of other zones.</summary>
    public bool triggerInAllZones;
}

/// <summary>The unit has found out this hero. It raises the alarm as long as it lives.</summary>
public struct UnitEnemyDetectedMarker
{
    public Entity heroEntity;
}

/// <summary>The unit leaves its round now, to fight or to flee.</summary>
public struct UnitTriggeredMarker;

/// <summary>The alarm was raised in another zone: the unit stands still until the heroes come to its own zone.</summary>
public struct UnitShouldBeTriggeredMarker;

/// <summary>The unit that raised the alarm. For some seconds the player is shown who it was.</summary>
public struct UnitRaisedAlarmComponent
{
    public float duration;
}
