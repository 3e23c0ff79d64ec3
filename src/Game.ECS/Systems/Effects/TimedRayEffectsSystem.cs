/*
 * Spawn takes a ray object from the pool and puts a marker with both fighters and the time left on
 * its provider's entity. OnUpdate counts the time down and redraws the ray, until the time is up
 * or a fighter is gone; End then returns the object to the pool. Dispose ends the rays that are
 * still shown.
 */
using Engine.Drawing;
using Engine.Hosting;
using Game.ECS.Components.Effects;
using Game.ECS.Components.Movement;
using Velmora.Pools;

namespace Game.ECS.Systems.Effects;

/// <summary>Draws a fading ray between two fighters, and keeps its ends on them.</summary>
public sealed class TimedRayEffectsSystem : SystemBase
{
    [Inject] readonly PrefabCache prefabs;
    [Inject] readonly ComponentStore<RayEffectComponent> rays;
    [Inject] readonly ComponentStore<RayEffectActiveMarker> markers;
    [Inject] readonly ComponentStore<PositionComponent> positions;

    Filter shown;

    public override void OnAwake() => shown = World.Filter.With<RayEffectComponent>().With<RayEffectActiveMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in shown)
        {
            ref var marker = ref markers.Get(entity);
            marker.lifetime -= deltaTime;
            // Both ends must be live before Draw, which reads their positions.
            if (marker.lifetime > 0 && World.IsLive(marker.startEntity) && World.IsLive(marker.endEntity))
                Draw(rays.Get(entity), marker);
            else
                End(entity);
        }
    }

    public override void Dispose()
    {
        foreach (var entity in shown)
            End(entity);
    }

    public void Spawn(Entity start, Entity end, string address, float lifetime)
    {
        // Draw also divides by this lifetime, so zero must not get through.
        if (!World.IsLive(start) || !World.IsLive(end) || lifetime <= 0)
            return;
        var made = GameObjectPool.Instantiate(prefabs.Get(address), Vector3.Zero, Quaternion.Identity);
        if (!made.TryGet<RayEffectProvider>(out var provider))
        {
            Log.Error($"No ray effect provider on prefab {address}");
            GameObjectPool.Destroy(made);
            return;
        }
        var marker = new RayEffectActiveMarker { lifetime = lifetime, duration = lifetime, startEntity = start, endEntity = end };
        // The ray component comes with the provider. The marker is what brings the entity into the
        // filter.
        markers.Set(provider.Entity, marker);
        // Drawn at once, or a pooled ray could show the ends of its last use until the next
        // update.
        Draw(provider.Value, marker);
    }

    void Draw(in RayEffectComponent ray, in RayEffectActiveMarker marker)
    {
        var line = ray.lineRenderer;
        line.Points[0] = positions.Get(marker.startEntity).position + PositionComponent.AboveFeet;
        line.Points[1] = positions.Get(marker.endEntity).position + PositionComponent.AboveFeet;
        // The blend is the share of time left. With a duration of 2 and 0.5 left it is 0.25, so
        // the ray is already three quarters of the way to hideColor.
        line.Colour = line.EndColour = Colour.Lerp(ray.hideColor, ray.color, marker.lifetime / marker.duration);
    }

    // The entity is the object's own, and ends as that returns.
    void End(Entity entity)
    {
        if (rays.TryGet(entity, out var ray))
            GameObjectPool.Destroy(ray.lineRenderer.Object);
    }
}
