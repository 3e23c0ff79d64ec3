using Game.Domain;
using Game.Domain.Tutorials;
using Velmora.GameProperties;

namespace Game.ECS.Systems.Tutorials;

/// <summary>Switches on what the squad can do by itself from this battle on, and leaves the player a moment to see where.</summary>
public sealed class TutorialAutoCastSystem : SystemBase
{
    const float ShowDuration = 5;

    [Inject] readonly GamePropertiesModel properties;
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
        delay -= deltaTime;
        Finish(tutorials.AutoCast, GameProperties.Booleans.PlayerAutoCast);
        Finish(tutorials.AutoShoot, GameProperties.Booleans.PlayerAutoAim);
    }

    void Introduce(TutorialModel lesson, BoolGamePropertyName automation)
    {
        if (!lesson.IsActive)
            return;
        lesson.IsVisibleInGameplay = true;
        World.Execute(new SetBoolGamePropertyCommand(automation, true));
        lessons.SlowDown(lesson, lesson.Def.scaleSlowMotionAlert, lesson.Def.timeSlowMotionAlert);
    }

    // A player who has switched it off knows where the switch is.
    void Finish(TutorialModel lesson, BoolGamePropertyName automation)
    {
        if (lesson.IsActive && (delay <= 0 || !properties.Get(automation)))
            lessons.Finish(lesson);
    }
}
