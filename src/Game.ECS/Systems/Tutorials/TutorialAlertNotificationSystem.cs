using Game.Domain;
using Game.Domain.Tutorials;
using Game.ECS.Events;
using Game.ECS.Requests.Time;
using Game.ECS.Systems.Time;

namespace Game.ECS.Systems.Tutorials;

/// <summary>Slows the battle down and says what to do when a lesson's moment comes. The lesson is over when the player has done it.</summary>
public sealed class TutorialAlertNotificationSystem : SystemBase
{
    const float StepDuration = 0.3f;

    [Inject] readonly TutorialsModel tutorials;
    [Inject] readonly SlowMotionSystem slowMotion;
    [Inject] readonly RequestChannel<SlowMotionStartRequest> slowMotionStarts;
    [Inject] readonly EventChannel<AlertNotificationEvent> alerts;
    [Inject] readonly EventChannel<AlertNotificationHideRequestedEvent> alertHides;

    // The lesson that time is slowed for.
    TutorialModel? current;

    public override void OnAwake() => current = null;

    public override void OnUpdate(float deltaTime) { }

    public bool IsCurrent(TutorialModel lesson) => current == lesson;

    public void TutorialAlert(string tutorialKey)
    {
        if (!tutorials.TryGet(tutorialKey, out var lesson) || !lesson.IsActive)
            return;
        SlowDown(lesson, lesson.Def.scaleSlowMotionAlert, lesson.Def.timeSlowMotionAlert, StepDuration, StepDuration);
        if (lesson.AlertText is { } text)
            alerts.NextFrame(new(CoreConstants.AlertNotifications.AlertTypes.TUTORIAL, text, ReplaceCurrent: true, AppearTime: lesson.Def.alertTime));
    }

    /// <summary>Lasts no longer than the lesson.</summary>
    public void SlowDown(TutorialModel lesson, float timeScale, float duration, float stepInDuration = 0, float stepOutDuration = 0)
    {
        current = lesson;
        if (timeScale > 0)
            slowMotionStarts.Publish(new(timeScale, duration, stepInDuration, stepOutDuration));
    }

    /// <summary>A lesson that was learned doesn't come back, not even after a defeat.</summary>
    public void Finish(TutorialModel lesson)
    {
        World.Execute(new FinishLocationTutorialCommand(lesson.Key));
        World.Execute(new CompleteTutorialCommand(lesson.Key));
        CallOff(lesson);
    }

    /// <summary>Ends the lesson for now, because the player can't do any more what it asks.</summary>
    public void CallOff(TutorialModel lesson)
    {
        if (current != lesson)
            return;
        current = null;
        slowMotion.TurnOffSlowMotion(instantly: true);
        if (lesson.AlertText is { } text)
            alertHides.NextFrame(new(text));
    }
}
