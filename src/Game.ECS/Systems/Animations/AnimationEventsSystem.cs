using Engine.Audio;
using Game.ECS.Events.Animations;

namespace Game.ECS.Systems.Animations;

/// <summary>Lets the steps of walking figures be heard where they fall.</summary>
public sealed class AnimationEventsSystem : SystemBase
{
    [Inject] readonly SoundWorld sounds;
    [Inject] readonly EventChannel<FootstepEvent> footsteps;

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var step in footsteps.Current)
            sounds.PlayAt(step.Sound, step.Position);
    }
}
