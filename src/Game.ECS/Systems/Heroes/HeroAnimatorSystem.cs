using Engine.Animation;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;

namespace Game.ECS.Systems.Heroes;

/// Tells the body of every hero what the hero is doing.
public sealed class HeroAnimatorSystem : SystemBase
{
    [Inject] readonly ComponentStore<AnimatorComponent> animators;
    [Inject] readonly ComponentStore<SkinComponent<BodyKey>> bodies;
    [Inject] readonly ComponentStore<TimelinesPlayerComponent> timelines;
    [Inject] readonly ComponentStore<TimelineAnimationMarker> playing;

    public override void OnAwake() { }

    public override void OnUpdate(float deltaTime) { }

    /// The animator of a hero's body; of whoever wears no skin, its own.
    public Animator? GetAnimator(Entity entity) => animators.Get(bodies.TryGet(entity, out var body) ? body.skinEntity : entity).animator;

    public void PlayAnimation(Entity entity, string animationKey) => GetAnimator(entity)?.SetTrigger(animationKey);

    /// Starts one of the hero's timelines, unless another is playing.
    public void PlayTimeline(Entity entity, string timelineKey)
    {
        if (playing.Has(entity) || timelines.Get(entity).GetTimeline(timelineKey) is not { director.IsPlaying: false } player)
            return;
        playing.Set(entity, new TimelineAnimationMarker { activeDirector = player.director, activeKey = player.key });
        player.director.Object.Active = true;
        player.director.Play();
    }
}
