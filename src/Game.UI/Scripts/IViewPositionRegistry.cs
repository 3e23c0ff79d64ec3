using System.Numerics;

namespace Game.UI.Scripts;

/// <summary>Where views are on the canvas, by keys. Animations that fly from one view to another look there.</summary>
public interface IViewPositionRegistry
{
    void Set(string key, Vector2 position);

    bool TryGet(string key, out Vector2 position);

    /// <summary>False if there was no position under the key.</summary>
    bool TryClear(string key);

    /// <summary>Writes all positions to the log.</summary>
    void DebugCollection();
}
