/*
 * Shows one poster and turns what the view reports into the two actions the widget was given.
 * Finishing marks the advertisement as watched and calls OnWatched; closing only calls Close, so
 * it does not count as watching.
 */
using Engine.Reactive;
using Engine.Widgets;

namespace Velmora.Advertising;

/// <summary>A made-up advertisement. It has to be seen to its end to count.</summary>
sealed class AdvertisementWidget(int poster, Action onWatched, Action close) : Widget
{
    public int Poster => poster;

    public Action OnWatched => onWatched;

    public Action Close => close;

    protected override State CreateState(StateProvider states) => new AdvertisementState();
}

sealed class AdvertisementState : ViewState<AdvertisementWidget>, IAdvertisementState
{
    readonly Atom<bool> isWatched = new(false);

    public override WidgetViewReference View => "ui/Advertisement";

    public int Poster => Widget.Poster;

    public bool IsWatched => isWatched.Value;

    public void Finish()
    {
        // Set before the callback, so whatever OnWatched runs already finds IsWatched true.
        isWatched.Value = true;
        Widget.OnWatched();
    }

    public void Close() => Widget.Close();
}
