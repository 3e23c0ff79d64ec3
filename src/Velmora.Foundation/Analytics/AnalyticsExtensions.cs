using Engine.Hosting;

namespace Velmora.Analytics;

/// <summary>The forms in which outside services take an event.</summary>
public static class AnalyticsExtensions
{
    /// <summary>Every detail, each followed by those inside it.</summary>
    public static IEnumerable<AnalyticsArg> EnumerateArgs(this BakedAnalyticsEvent evt) => evt.Args.SelectMany(WithInnerArgs);

    /// <summary>The details as a map of texts, numbers and further maps, ready to be written as JSON. Yes and no are words there.</summary>
    public static Dictionary<string, object?> ToAnalyticsSdkDictionary(this BakedAnalyticsEvent evt) => BuildMap(evt.Name, evt.Args);

    static IEnumerable<AnalyticsArg> WithInnerArgs(AnalyticsArg arg) => arg.SelectMany(WithInnerArgs).Prepend(arg);

    static Dictionary<string, object?> BuildMap(string eventName, IEnumerable<AnalyticsArg> args)
    {
        var map = new Dictionary<string, object?>();
        foreach (var arg in args)
        {
            if (map.ContainsKey(arg.Key))
                Log.Error($"Analytics: Duplicate arg {arg.Key} for {eventName}");
            map[arg.Key] = BuildArg(eventName, arg);
        }
        return map;
    }

    // What holds details becomes a map under its value. A single detail gives up its key, so that a chain reads as a path of values.
    static object BuildArg(string eventName, AnalyticsArg arg) => arg.InnerArgs switch
    {
        [] => arg.ObjectValue is bool flag ? (flag ? "yes" : "no") : arg.ObjectValue,
        [var single] => new Dictionary<string, object?> { [arg.Value] = BuildArg(eventName, single) },
        var several => new Dictionary<string, object?> { [arg.Value] = BuildMap(eventName, several) },
    };
}
