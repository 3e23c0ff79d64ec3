using Engine.Ecs;

namespace Engine.Scenes;

/// <summary>Gives its object an entity. All providers of an object share it.</summary>
/// <remarks>The entity is made when the object first becomes active. It outlives mere deactivation, and ends with the object or when the object returns to its pool.</remarks>
public class EntityProvider : Component
{
    World? world;
    Entity entity;

    /// <summary>The object's entity; none before the object was first active.</summary>
    public Entity Entity => Owner.entity;

    /// <summary>The world of that entity.</summary>
    protected World World => Owner.world!;

    // The first provider of an object keeps the entity for all.
    EntityProvider Owner => Object.Get<EntityProvider>() ?? this;

    /// <summary>Ends the entities of an object and of everything below it. Their next activation makes new ones.</summary>
    public static void EndEntities(SceneObject root)
    {
        for (var i = 0; i < root.Components.Count; i++)
            (root.Components[i] as EntityProvider)?.End();
        for (var i = 0; i < root.Children.Count; i++)
            EndEntities(root.Children[i]);
    }

    /// <inheritdoc/>
    protected internal override void OnEnable() => Owner.Begin();

    /// <inheritdoc/>
    protected internal override void OnDestroy() => End();

    void Begin()
    {
        if (world != null && world.IsLive(entity))
            return;
        world = World.Default;
        entity = world.CreateEntity();
    }

    void End()
    {
        if (world != null && world.IsLive(entity))
            world.Dispose(entity);
        (world, entity) = (null, default);
    }
}
