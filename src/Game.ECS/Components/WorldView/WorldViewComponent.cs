using Engine.Canvas;

namespace Game.ECS.Components.WorldView;

/// <summary>A view of the interface that stays over a point of the world.</summary>
public struct WorldViewComponent
{
    public Element transform;
    public Func<Vector3> targetFunc;

    /// <summary>How far it reaches to both sides, where that must stay in the window. With 0 it may stand out.</summary>
    public float reach;
}
