using Engine.Ecs;
using Engine.Reactive;
using Game.ECS.Events;
using Game.UI.Views.AlertNotifications;
using Velmora.Localization;

namespace Game.UI.Widgets.AlertNotifications;

/// <summary>Shows the notes that the game publishes, one after the other. There is one, above all screens.</summary>
public sealed class AlertNotificationWidget : StatefulWidget;

sealed class AlertNotificationState : ViewState<AlertNotificationWidget>, IAlertNotificationState
{
    readonly Queue<AlertNotificationEvent> messages = [];
    readonly Atom<AlertNotificationEvent?> currentNotification = new(null);

    [Inject] readonly World world;

    public override WidgetViewReference View => UiConstants.Views.AlertNotifications.AlertNotification;

    public string AlertType => currentNotification.Value?.AlertType ?? "";

    public string NotificationKey => currentNotification.Value?.NotificationKey ?? "";

    public string CurrentMessage => currentNotification.Value is { } current
        ? string.Format(LocalizationService.Localize(current.NotificationKey), current.NotificationArgs)
        : "";

    public bool HasAlert => NotificationKey.Length > 0;

    public bool WithMove => currentNotification.Value?.WithMove ?? false;

    public float AppearTime => currentNotification.Value?.AppearTime ?? 0;

    public Action? StartNotification { get; set; }

    public Action? FinishNotification { get; set; }

    public void NotifyNext()
    {
        currentNotification.Value = messages.TryDequeue(out var next) ? next : null;
        if (HasAlert)
            StartNotification?.Invoke();
    }

    protected override void InitState()
    {
        world.Events<AlertNotificationEvent>().Subscribe(StateLifetime, AddNotification);
        world.Events<AlertNotificationHideRequestedEvent>().Subscribe(StateLifetime, HideNotification);
    }

    void AddNotification(ReadOnlySpan<AlertNotificationEvent> events)
    {
        foreach (var added in events)
        {
            if (messages.Any(waiting => waiting.NotificationKey == added.NotificationKey))
                continue;
            if (added.ReplaceCurrent && HasAlert)
                ClearCurrent();
            messages.Enqueue(added);
        }
        if (!HasAlert)
            NotifyNext();
    }

    void HideNotification(ReadOnlySpan<AlertNotificationHideRequestedEvent> events)
    {
        foreach (var request in events)
            if (request.NotificationKey == NotificationKey)
                ClearCurrent();
    }

    // The waiting notes belong to the same moment, which is over.
    void ClearCurrent()
    {
        messages.Clear();
        currentNotification.Value = null;
        FinishNotification?.Invoke();
    }
}
