using Engine.Assets;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Hosting;

namespace Velmora.Dialogs;

/// <summary>Shows plain dialogs over everything else, one at a time. They need nothing but the canvas and the theme.</summary>
public static class DialogManager
{
    // The first one is on the screen, the others wait for it.
    static readonly List<Dialog> Queue = [];
    static CanvasRoot canvas = null!;
    static AssetStore assets = null!;
    static (string Decide, string Cancel, string Close) labels;
    static int lastId;

    /// <summary>Begins a game whose dialogs stand on this canvas. Those of an earlier game are forgotten.</summary>
    public static void Initialize(CanvasRoot canvas, AssetStore assets)
    {
        (DialogManager.canvas, DialogManager.assets) = (canvas, assets);
        SetLabel("YES", "NO", "CLOSE");
        Queue.Clear();
    }

    /// <summary>Names the buttons of the next dialogs.</summary>
    public static void SetLabel(string decide, string cancel, string close) => labels = (decide, cancel, close);

    /// <summary>Asks a question with two answers under no title.</summary>
    public static int ShowSelect(string message, Action<bool> callback) => ShowSelect("", message, callback);

    /// <summary>Asks a question with two answers. The callback gets true for the first one. The result is the dialog's number.</summary>
    public static int ShowSelect(string title, string message, Action<bool> callback) =>
        Show(title, message, callback, (labels.Cancel, false), (labels.Decide, true));

    /// <summary>Tells the player something under no title.</summary>
    public static int ShowSubmit(string message, Action<bool> callback) => ShowSubmit("", message, callback);

    /// <summary>Tells the player something. The callback gets true when it is closed. The result is the dialog's number.</summary>
    public static int ShowSubmit(string title, string message, Action<bool> callback) => Show(title, message, callback, (labels.Close, true));

    /// <summary>Closes a dialog as if the player had said no.</summary>
    public static void Dismiss(int id) => Answer(id, false);

    /// <summary>Has the back key say no to the dialog on the screen. False: there is none, and the key is free.</summary>
    public static bool HandleBack()
    {
        if (Queue.Count == 0)
            return false;
        Dismiss(Queue[0].Id);
        return true;
    }

    static int Show(string title, string message, Action<bool> callback, params ReadOnlySpan<(string Label, bool Answer)> buttons)
    {
        var id = ++lastId;
        try
        {
            var window = new DialogWindow(assets.Load<Theme>(Theme.Address), title, message);
            foreach (var (label, answer) in buttons)
                window.AddButton(label, isMain: answer, () => Answer(id, answer));
            Queue.Add(new Dialog(id, window.Element, callback));
            if (Queue.Count == 1)
                canvas.Add(window.Element);
        }
        catch (ContentException exception)
        {
            // Whoever asked must not wait for ever.
            Log.Exception(exception, $"The question '{message}' can't be shown and is answered with no");
            callback(false);
        }
        return id;
    }

    static void Answer(int id, bool answer)
    {
        var index = Queue.FindIndex(dialog => dialog.Id == id);
        if (index < 0)
        {
            Log.Warning($"undefined id:{id}");
            return;
        }
        var answered = Queue[index];
        Queue.RemoveAt(index);
        answered.Window.Destroy();
        if (index == 0 && Queue.Count > 0)
            canvas.Add(Queue[0].Window);
        answered.Callback(answer);
    }

    sealed record Dialog(int Id, Element Window, Action<bool> Callback);
}
