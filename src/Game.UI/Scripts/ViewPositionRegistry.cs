/*
 * Keeps the last known canvas position of each view in a dictionary, under the key its caller
 * chose.
 */
using System.Numerics;
using Engine.Hosting;

namespace Game.UI.Scripts;

public sealed class ViewPositionRegistry : IViewPositionRegistry
{
    readonly Dictionary<string, Vector2> positions = [];

    /// <summary>
    /// A second call with the same key replaces the position.
    /// </summary>
    public void Set(string key, Vector2 position) => positions[key] = position;

    /// <summary>
    /// When the key is missing, position comes out as the zero vector, so the result must be
    /// checked first.
    /// </summary>
    public bool TryGet(string key, out Vector2 position) => positions.TryGetValue(key, out position);

    public bool TryClear(string key) => positions.Remove(key);

    public void DebugCollection()
    {
        // The third figure is a fixed 0.00, as positions have only two coordinates.
        foreach (var (key, position) in positions)
            Log.Info(FormattableString.Invariant($"{key} ======= ({position.X:0.00}, {position.Y:0.00}, 0.00)"));
    }
}
