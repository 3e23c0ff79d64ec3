using System.Numerics;

namespace Game.UI.Scripts;

/// Where views are on the canvas, by keys. Animations that fly from one view to another look there.
public interface IViewPositionRegistry
{
    void Set(string key, Vector2 position);

    bool TryGet(string key, out Vector2 position);

    /// False if there was no position under the key.
    bool TryClear(string key);

    /// Writes all positions to the log.
    void DebugCollection();
}
