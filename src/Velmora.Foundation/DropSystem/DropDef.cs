using Velmora.DirtyDataEditor;

namespace Velmora.DropSystem;

/// <summary>A reward as tables write it. The game has a class for each kind.</summary>
[DDEObject, DDEBase("type")]
public abstract class DropDef
{
    /// <summary>Names the kind.</summary>
    [DDE("type")] public string type = null!;
}
