/*
 * Tells the base class what the hero's body has to show: travelling, by the state machine, and a
 * point to aim at, if the hero has a live target.
 */
using Engine.Animation;
using Game.ECS.Components.MapHeroes;
using Game.ECS.Components.Movement;
using Game.ECS.Systems.Animations;

namespace Game.ECS.Systems.MapHeroes;

/// <summary>Moves the body of the map's hero.</summary>
public sealed class MapHeroAnimatorSystem : MapAnimatorSystem<MapHeroComponent>
{
    /// <summary>
    /// The trigger is named after the method, so renaming Victory also changes the name looked up
    /// in the animator.
    /// </summary>
    static readonly int VictoryTrigger = Animator.Id(nameof(Victory));

    [Inject] readonly ComponentStore<MapHeroHasTargetMarker> targets;

    public void Victory(Entity hero) => Trigger(hero, VictoryTrigger);

    protected override Bearing Observe(Entity hero) => new(
        IsTravelling: figures.Get(hero).stateMachine.StateIs(MapHeroFsm.Travel),
        IsDead: false,
        targets.TryGet(hero, out var target) && World.IsLive(target.targetEntity) ? positions.Get(target.targetEntity).position + PositionComponent.AboveFeet : null);
}
