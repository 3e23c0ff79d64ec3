using Engine.Canvas;

namespace Game.ECS.Components.WorldView;

/// <summary>A view of the interface that stays over a point of the world.</summary>
public struct WorldViewComponent
{
    public Element transform;
    public Func<Vector3> targetFunc;

    /// <summary>Half the width of the part that must stay in the window. With 0 the view may leave it.</summary>
    public float reach;
}
