using Engine.Reactive;

namespace Velmora.GameProperties;

/// <summary>Counters that are to reach a value.</summary>
public static class Milestones
{
    /// <summary>Has a switch tell whether a whole number has reached a value, and calls back when it does. What was reached before is not told again.</summary>
    public static void WatchMilestone(
        this GamePropertiesModel properties, Lifetime lifetime, BoolGamePropertyName isDone, string counter, int value, Action onReached)
    {
        properties.RegisterAutoSyncedProperty(lifetime, isDone, () => properties.Data.TryGetInt(counter, out var count) && count >= value);

        var wasDone = properties.Get(isDone);
        Reaction.OnChange(lifetime, () => properties.Get(isDone), done =>
        {
            if (done && !wasDone)
                onReached();
            wasDone = done;
        });
    }
}
