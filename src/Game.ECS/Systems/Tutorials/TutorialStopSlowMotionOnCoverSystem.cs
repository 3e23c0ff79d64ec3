using Game.Domain.Tutorials;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Heroes;

namespace Game.ECS.Systems.Tutorials;

/// <summary>Lets the shell come down at full speed as soon as the squad is in cover.</summary>
public sealed class TutorialStopSlowMotionOnCoverSystem : SystemBase
{
    [Inject] readonly TutorialsModel tutorials;
    [Inject] readonly TutorialAlertNotificationSystem lessons;

    Filter covered;
    Filter shells;

    public override void OnAwake()
    {
        covered = World.Filter.With<HeroAutoCoverMarker>().Build();
        shells = World.Filter.With<AbilityProjectileMarker>().Build();
    }

    // If no shell is in the air, the double tap may have been two quick shots.
    public override void OnUpdate(float deltaTime)
    {
        var lesson = tutorials.TakeCoverTip;
        if (!lesson.IsActive)
            return;
        if (shells.IsEmpty)
            lessons.CallOff(lesson);
        else if (!covered.IsEmpty)
            lessons.Finish(lesson);
    }
}
