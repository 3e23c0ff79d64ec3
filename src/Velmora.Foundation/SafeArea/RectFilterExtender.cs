using Engine.Canvas;

namespace Velmora.SafeArea;

/// <summary>Nothing in this game uses it. Has a <see cref="RectFilter"/> on the same element keep some room free.</summary>
public abstract class RectFilterExtender : ElementBehaviour
{
    /// <summary>Whether the filter decides where the element stands from left to right.</summary>
    public abstract bool LockX { get; }

    /// <summary>Whether the filter decides where the element stands from top to bottom.</summary>
    public abstract bool LockY { get; }

    /// <summary>Adds its room, in units, to that of the extenders before it.</summary>
    public abstract Edges ApplyOffset(RectFilter filter, Edges offset);
}
