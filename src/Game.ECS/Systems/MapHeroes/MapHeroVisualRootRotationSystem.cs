/*
 * Turns the visual root, and leaves the entity's RotationComponent alone.
 */
using Game.ECS.Components.Common;
using Game.ECS.Components.MapHeroes;
using Game.ECS.Components.Movement;

namespace Game.ECS.Systems.MapHeroes;

/// <summary>Turns the map's hero to the enemy whom they aim at, or else down the road.</summary>
public sealed class MapHeroVisualRootRotationSystem : SystemBase
{
    const float TurnRate = 10;

    [Inject] readonly ComponentStore<VisualRootComponent> visualRoots;
    [Inject] readonly ComponentStore<MapHeroHasTargetMarker> targets;
    [Inject] readonly ComponentStore<PositionComponent> positions;

    Filter heroes;

    public override void OnAwake() => heroes = World.Filter.With<MapHeroComponent>().With<VisualRootComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in heroes)
        {
            var root = visualRoots.Get(hero).root;
            // The marker may still name a unit that is gone, so its life is checked before its
            // position is read.
            var direction = targets.TryGet(hero, out var target) && World.IsLive(target.targetEntity)
                ? (positions.Get(target.targetEntity).position - root.Position).Flat()
                : Vector3.UnitZ;
            // Slerp covers a share of the angle that is left, so the turn slows toward its end: at
            // a share of 0.1, 90 degrees become 81, then 72.9. The share depends on deltaTime, to
            // suit different frame rates.
            root.Rotation = Quaternion.Slerp(root.Rotation, direction.ToRotation(), Smoothing.ShareAtRate(TurnRate, deltaTime));
        }
    }
}
