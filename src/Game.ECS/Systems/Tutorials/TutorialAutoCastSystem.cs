using Game.Domain;
using Game.Domain.Tutorials;
using Velmora.GameProperties;

namespace Game.ECS.Systems.Tutorials;

/// Switches on what the squad can do by itself from this battle on, and leaves the player a moment to see where.
public sealed class TutorialAutoCastSystem : SystemBase
{
    const float ShowDuration = 5;

    [Inject] readonly TutorialsModel tutorials;
    [Inject] readonly TutorialAlertNotificationSystem lessons;

    float delay;

    public override void OnAwake()
    {
        delay = ShowDuration;
        Introduce(tutorials.AutoShoot, GameProperties.Booleans.PlayerAutoAim);
        Introduce(tutorials.AutoCast, GameProperties.Booleans.PlayerAutoCast);
    }

    public override void OnUpdate(float deltaTime)
    {
        if ((delay -= deltaTime) > 0)
            return;
        Finish(tutorials.AutoCast);
        Finish(tutorials.AutoShoot);
    }

    void Introduce(TutorialModel lesson, BoolGamePropertyName automation)
    {
        if (!lesson.IsActive)
            return;
        lesson.IsVisibleInGameplay = true;
        World.Execute(new SetBoolGamePropertyCommand(automation, true));
        lessons.SlowDown(lesson);
    }

    void Finish(TutorialModel lesson)
    {
        if (lesson.IsActive)
            lessons.Finish(lesson);
    }
}
