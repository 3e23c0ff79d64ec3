using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Projectiles;
using Game.ECS.Scripts;
using Game.ECS.Systems.Effects;

namespace Game.ECS.Systems.Projectiles;

/// <summary>Shows the end of a flight: the projectile's own effect, and what it knocks out of the thing that it strikes.</summary>
public sealed class ProjectileImpactEffectSystem : SystemBase
{
    // Sparks and dust fly on without their object.
    const float SurfaceLifetime = 0.15f;

    // The squad is seen from behind, so hits on its cover are shown on the upper edge.
    const float BarricadeEdge = 0.85f;

    [Inject] readonly TimedEffectsSystem effects;
    [Inject] readonly ComponentStore<ProjectileComponent> projectiles;
    [Inject] readonly ComponentStore<ProjectileImpactEffectComponent> impacts;
    [Inject] readonly ComponentStore<ProjectileSurfaceComponent> surfaces;
    [Inject] readonly ComponentStore<ProjectileHitComponent> hits;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroBarricadeComponent> barricades;
    [Inject] readonly ComponentStore<HeroStates.Cover> inCover;

    public override void OnUpdate(float deltaTime) { }

    public void Show(Entity entity)
    {
        var place = positions.Get(entity).position;
        if (impacts.TryGet(entity, out var impact))
            effects.Spawn(place, Quaternion.Identity, impact.effectPrefab, impact.lifetime);
        if (surfaces.Get(entity).surface is not { } surface)
            return;

        var back = (projectiles.Get(entity).startPosition - place).Flat();
        surface = Shelter(hits.Get(entity).closestEntityId, ref place) ?? surface;
        effects.Spawn(place, back.ToRotation(), surface.effect, SurfaceLifetime);
    }

    // What takes a hit for a hero is known only when the bullet is there.
    ImpactSurface? Shelter(Entity hero, ref Vector3 place)
    {
        if (!barricades.TryGet(hero, out var barricade))
            return null;
        if (barricade.shieldVisual.Active)
        {
            place.Z = barricade.root.Position.Z;
            return ImpactSurface.Of(barricade.shieldVisual);
        }
        if (!inCover.Has(hero) || heroes.Get(hero).model.IsBarricadeDestroyed)
            return null;
        place = barricade.root.Position with { X = place.X } + new Vector3(0, BarricadeEdge, 0);
        return ImpactSurface.Of(barricade.states[0].visualRoot);
    }
}
