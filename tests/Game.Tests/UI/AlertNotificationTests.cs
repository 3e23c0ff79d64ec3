/*
 * Shows the alert widget alone in a played interface and checks which notes appear, for how long
 * and with what text. Publish turns short words into events of the default world, and Follow runs
 * frames and writes down the keys it sees in the shared list. The tests then compare that list or
 * ask the widget's state.
 */
using Engine.Ecs;
using Engine.Widgets;
using Engine.Widgets.Layout;
using Game.ECS.Events;
using Game.UI.Views.AlertNotifications;
using Game.UI.Widgets.AlertNotifications;

namespace Game.Tests.UI;

public sealed class AlertNotificationTests : IDisposable
{
    readonly PlayedInterface played = new();
    readonly GlobalKey<ViewState<AlertNotificationWidget>> key = new();
    readonly List<string> seen = [];

    /// <summary>
    /// The widget is shown before any event is sent; the key is how its state is found later.
    /// </summary>
    public AlertNotificationTests() => played.Show(new Container(new AlertNotificationWidget { Key = key }));

    public void Dispose() => played.Dispose();

    IAlertNotificationState State => (IAlertNotificationState)key.CurrentState!;

    // Each word is a note: its key, with a "!" if it replaces what is there, or with a "-" if it is to go.
    [Theory]
    [InlineData("A B A", "", "A B")]
    [InlineData("A B C", "D!", "A D")]
    [InlineData("A B", "A-", "A")]
    [InlineData("A B", "B-", "A B")]
    public void Notes_are_shown_one_after_the_other(string first, string soonAfter, string expected)
    {
        Publish(first);
        // Half a second lets A appear, so the second batch meets a note on show and others
        // waiting. A repeated A is not shown again, D! ousts A and the waiting B and C, A- takes
        // the waiting B along, and B- changes nothing while B waits.
        Follow(0.5f);
        Publish(soonAfter);
        Follow(10);
        Assert.Equal(expected, string.Join(' ', seen));
        Assert.False(State.HasAlert);
    }

    [Theory]
    [InlineData("Generic")]
    [InlineData("Tutorial")]
    [InlineData("CharactersTookCover")]
    [InlineData("A type without a look")]
    public void A_note_stays_for_its_time(string type)
    {
        World.Default.Events<AlertNotificationEvent>().NextFrame(new AlertNotificationEvent(type, "A", WithMove: true, AppearTime: 3));
        World.Default.Update(0);
        Follow(3);
        // After 3 seconds the note is still there and a second later it is gone, so its leaving
        // takes less than a second.
        Assert.True(State.HasAlert);
        Follow(1);
        Assert.False(State.HasAlert);
    }

    [Fact]
    public void A_note_that_was_hidden_with_its_screen_comes_back_and_ends()
    {
        Publish("A B");
        Follow(1);
        played.Canvas.Column.IsShown = false;
        Follow(5);
        // Five seconds out of sight would have been enough to end A, but it is still the current
        // note. B must then follow in the time after the return.
        Assert.Equal("A", State.NotificationKey);

        played.Canvas.Column.IsShown = true;
        Follow(5);
        Assert.Equal("A B", string.Join(' ', seen));
        Assert.False(State.HasAlert);
    }

    [Fact]
    public void A_note_puts_its_arguments_into_the_text()
    {
        World.Default.Events<AlertNotificationEvent>().NextFrame(new AlertNotificationEvent("Generic", "{0} of {1}", [3, "five"]));
        // The event waits for the next frame of the world; an update of zero length delivers it
        // without letting time pass.
        World.Default.Update(0);
        Assert.Equal("3 of five", State.CurrentMessage);
    }

    void Publish(string notes)
    {
        // "D!" is sent as D with ReplaceCurrent, "A-" as a request to hide A, and an empty text
        // sends nothing. All notes of one call arrive in the same update.
        foreach (var note in notes.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (note.EndsWith('-'))
                World.Default.Events<AlertNotificationHideRequestedEvent>().NextFrame(new AlertNotificationHideRequestedEvent(note[..^1]));
            else
                World.Default.Events<AlertNotificationEvent>().NextFrame(new AlertNotificationEvent("Generic", note.TrimEnd('!'), ReplaceCurrent: note.EndsWith('!')));
        World.Default.Update(0);
    }

    void Follow(float seconds)
    {
        // The state is looked at before each frame. A key is noted when it differs from the last
        // one, so a note that stays for many frames counts once; the same note twice in a row
        // would count once too.
        for (var end = played.Clock.UnscaledTime + seconds; played.Clock.UnscaledTime < end; played.Frame())
            if (State.HasAlert && (seen.Count == 0 || seen[^1] != State.NotificationKey))
                seen.Add(State.NotificationKey);
    }
}
