using Engine.Animation;
using Engine.Hosting;
using Game.ECS.Events.Animations;
using Game.ECS.Scripts;

namespace Game.ECS.Components.Animations;

/// <summary>Publishes the animation events of the figures on its object, and their steps as sounds.</summary>
public sealed class AnimationEventsMessengerProvider : EntityProvider
{
    const string FootstepKey = "Footstep";

    /// <summary>Name of the sound of a step.</summary>
    public string? footstepEvent;

    protected override void OnAwake()
    {
        foreach (var animator in Object.AllInChildren<Animator>(includeInactive: false))
            animator.EventRaised += Notify;
    }

    void Notify(string key)
    {
        if (!IsLive || !World.IsLive(Entity))
            return;
        if (string.IsNullOrEmpty(key))
            Log.Error("No animation event key - " + key);
        else if (key != FootstepKey)
            World.Events<AnimatorEvent>().NextFrame(new AnimatorEvent(key, Entity));
        else if (footstepEvent != null)
            World.Events<FootstepEvent>().NextFrame(new FootstepEvent(footstepEvent, Transform.Position));
    }
}
