using Engine.Reactive;
using Engine.Widgets;

namespace Velmora.Advertising;

/// A made-up advertisement. It has to be seen to its end to count.
sealed class AdvertisementWidget(int poster, Atom<bool> isWatched, Action close) : Widget
{
    public int Poster => poster;

    public Atom<bool> IsWatched => isWatched;

    public Action Close => close;

    protected override State CreateState(StateProvider states) => new AdvertisementState();
}

sealed class AdvertisementState : ViewState<AdvertisementWidget>, IAdvertisementState
{
    public override WidgetViewReference View => "ui/Advertisement";

    public int Poster => Widget.Poster;

    public bool IsWatched => Widget.IsWatched.Value;

    public void Finish() => Widget.IsWatched.Value = true;

    public void Close() => Widget.Close();
}
