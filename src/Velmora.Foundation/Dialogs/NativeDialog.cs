using Engine.Tasks;

namespace Velmora.Dialogs;

/// <summary>Asks the player something without the game's own screens, because they may be broken or not be there yet.</summary>
public static class NativeDialog
{
    /// <summary>Asks a question with two answers; true is the first one.</summary>
    public static async Task<bool> OkCancel(string title, string message, string ok, string cancel)
    {
        var answer = new Completion<bool>();
        DialogManager.SetLabel(ok, cancel, "");
        DialogManager.ShowSelect(title, message, decided => answer.TrySet(decided));
        return await answer;
    }

    /// <summary>Tells the player something and waits until it is closed.</summary>
    public static async Task<bool> Confirm(string title, string message, string close)
    {
        var answer = new Completion<bool>();
        DialogManager.SetLabel("", "", close);
        DialogManager.ShowSubmit(title, message, decided => answer.TrySet(decided));
        return await answer;
    }
}
