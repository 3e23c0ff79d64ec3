using Engine.Canvas.Sequences;

namespace Game.UI.Views.AlertNotifications;

public interface IAlertNotificationState
{
    string AlertType { get; }

    string NotificationKey { get; }

    string CurrentMessage { get; }

    bool HasAlert { get; }

    bool WithMove { get; }

    float AppearTime { get; }

    Action? StartNotification { set; }

    Action? FinishNotification { set; }

    void NotifyNext();
}

/// <summary>Each look has an element "animations" with a sequence that is called like the type of note. Its third step is a wait, which lasts as long
/// as the note wants to stay, and its last one raises "alert_finished".</summary>
public sealed class AlertNotificationView : AutoView<IAlertNotificationState>
{
    [ViewPart] readonly AnimationSequence withMoveAnimation;
    [ViewPart] readonly AnimationSequence[] animations;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("alert_key", () => State.NotificationKey, "ALERT_NOTIFY_CharactersTookCover"),
        this.Variable("alert_type", () => State.AlertType, "CharactersTookCover"),
        this.Variable("has_alert", () => State.HasAlert),
        this.Variable("message", () => State.CurrentMessage),
        this.Variable("with_move", () => State.WithMove),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("alert_finished", () => State.NotifyNext())];

    protected override void Activate()
    {
        base.Activate();
        (State.StartNotification, State.FinishNotification) = (StartNotification, FinishNotification);
        StartNotification();
    }

    protected override void Deactivate()
    {
        (State.StartNotification, State.FinishNotification) = (null, null);
        base.Deactivate();
    }

    // A note that was hidden with its screen has not come to its end. It begins again, or those behind it would wait for ever.
    protected override void OnEnabled() => StartNotification();

    void StartNotification()
    {
        if (!HasState || !State.HasAlert)
            return;
        // A type without a look of its own gets the first one, so that it ends too.
        var animation = Array.Find(animations, animation => animation.Name == State.AlertType) ?? animations[0];
        if (animation.Steps[2] is WaitStep wait)
            wait.Interval = State.AppearTime;
        animation.PlayForward();
        if (State.WithMove)
            withMoveAnimation.PlayForward();
    }

    void FinishNotification()
    {
        withMoveAnimation.Complete();
        foreach (var animation in animations)
            animation.Rewind();
    }
}
