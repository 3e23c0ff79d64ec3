namespace Game.UI.Widgets.Items;

/// <summary>A popup that marks items while it is open. The marks go when the player closes it, or with its page if that is taken away.</summary>
abstract class MarkingPopupState<TWidget> : HigherOrderState<TWidget> where TWidget : Widget
{
    bool isClear;

    protected abstract Action? ClosePage { get; }

    protected abstract void ClearMarks();

    protected void Close()
    {
        ClosePage?.Invoke();
        ClearOnce();
    }

    protected override void Dispose() => ClearOnce();

    // The next popup may have set its own marks before this page has faded away.
    void ClearOnce()
    {
        if (isClear)
            return;
        isClear = true;
        ClearMarks();
    }
}
