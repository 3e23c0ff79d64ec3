/*
 * Answers destruction events of entities that carry an explosive component: it requests damage for
 * the units caught in the radius, shows the explosion and sends the pieces flying. It also sets
 * the marker's duration anew, and so decides how long DestructibleDestroySystem leaves the remains
 * standing. Destroyed entities without that component are passed over.
 */
using Engine.Physics;
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;
using Game.ECS.Events.Destructibles;
using Game.ECS.Requests.Units;
using Game.ECS.Scripts;
using Game.ECS.Systems.Effects;
using Game.ECS.Systems.Projectiles;

namespace Game.ECS.Systems.Destructibles;

/// <summary>Lets barrels explode when they are shot to pieces, and damages the enemies around them.</summary>
public sealed class DestructibleExplodeOnDestroySystem : SystemBase
{
    const float EffectLifetime = 3;
    const float DESTROY_DURATION = 0.01f;
    const int MostTilt = 30;
    const int LeastPush = 3, MostPush = 7;

    [Inject] readonly PhysicsWorld physics;
    [Inject] readonly TimedEffectsSystem effects;
    [Inject] readonly EventChannel<DestructibleDestroyedEvent> destructions;
    [Inject] readonly RequestChannel<UnitDamageRequest> unitDamages;
    [Inject] readonly ComponentStore<ExplosiveComponent> explosives;
    [Inject] readonly ComponentStore<DestructibleDestroyedMarker> destroyed;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<UnitComponent> units;

    readonly Blast blast = new();

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var destruction in destructions.Current)
            if (explosives.TryGet(destruction.EntityId, out var explosive))
                Explode(destruction.EntityId, explosive);
    }

    void Explode(Entity entity, in ExplosiveComponent explosive)
    {
        var (model, place) = (explosive.Model, positions.Get(entity).position);
        // Each unit caught takes the model's full damage, whatever its distance from the centre.
        foreach (var (victim, position) in blast.Catch(physics, place, model.Radius, explosive.damageMask))
            if (units.Has(victim))
                unitDamages.Publish(new UnitDamageRequest(victim, Entity.Invalid, Entity.Invalid, entity, model.Damage, position));
        if (model.ExplosionPrefab != null)
            effects.Spawn(place, Quaternion.Identity, model.ExplosionPrefab, EffectLifetime);

        // Replaces the duration that was set when the health ran out. Without a visual state there
        // are no pieces to watch, so 0.01 seconds clears the object almost at once; otherwise
        // DestroyTime lets them fly.
        destroyed.Set(entity, new() { duration = explosive.visualState == null ? DESTROY_DURATION : model.DestroyTime });
        if (explosive.visualState != null)
            Burst(explosive.visualState);
    }

    // The pieces fly up, where they are seen above the fire.
    static void Burst(ExplosiveDestructibleStateVisual visual)
    {
        foreach (var fracture in visual.fractures)
        {
            var tilt = Quaternion.CreateFromYawPitchRoll(0, Tilt(), Tilt());
            // The push points up, tilted about two axes by up to 30 degrees each, with a whole
            // strength from 3 to 7. The upper bound of Next is exclusive, hence the + 1.
            fracture.Break(Vector3.Transform(Vector3.UnitY, tilt) * RandomUtils.Source.Next(LeastPush, MostPush + 1));
        }
        // Without this the whole mesh would still stand among its own pieces.
        visual.mesh.Object.Active = false;
    }

    static float Tilt() => float.DegreesToRadians(RandomUtils.Source.Next(-MostTilt, MostTilt));
}
