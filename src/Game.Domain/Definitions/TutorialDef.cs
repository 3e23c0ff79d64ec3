/*
 * Holds the table row of one tutorial: its placement, the conditions it depends on, and its alert
 * with slow motion. Both conditions may be null, and their formulas may read
 * endless_towers_completed besides the shared names.
 */
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject]
public sealed class TutorialDef
{
    [DDE("key")] public string key;
    [DDE("placement")] public TutorialPlacement placement;
    [DDE("condition_expression", null), Variables("endless_towers_completed")] public FormulaPredicate? conditionExpression;
    [DDE("complete_condition", null), Variables("endless_towers_completed")] public FormulaPredicate? completeCondition;
    /// <summary>
    /// Null when the row names no location; otherwise the key of a LocationDef row.
    /// </summary>
    [DDE("active_location", null), KeyOf(typeof(LocationDef))] public string? activeLocation;
    [DDE("scale_slow_motion_alert", 0)] public float scaleSlowMotionAlert;
    [DDE("time_slow_motion_alert", 0)] public float timeSlowMotionAlert;
    [DDE("alert_time", 0)] public float alertTime;
    [DDE("alert_key", null)] public string? alertKey;
}
