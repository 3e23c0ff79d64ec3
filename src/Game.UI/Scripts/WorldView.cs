using System.Numerics;
using Engine.Canvas;
using Engine.Ecs;
using Game.ECS.Components.WorldView;

namespace Game.UI.Scripts;

/// <summary>Has its element kept over a point of the world while it is on the canvas. The element's shift and alpha belong to that.</summary>
public sealed class WorldView(Func<Vector3> target) : ElementBehaviour
{
    World? world;
    Entity entity;

    /// <summary>How far the element reaches to both sides, where that must stay in the window.</summary>
    public float Reach { get; set; }

    protected override void OnEnabled()
    {
        Element.Alpha = 0; // until it has its place
        world = World.Default;
        entity = world.CreateEntity();
        world.Store<WorldViewComponent>().Set(entity, new WorldViewComponent { transform = Element, targetFunc = target, reach = Reach });
    }

    protected override void OnDisabled() => world!.Dispose(entity);
}
