using Game.UI.Views.Heroes;

namespace Game.UI.Widgets.Heroes;

/// <summary>A card that does one thing when it is clicked and another when it is held.</summary>
public sealed class HeroItemHoldWrapperWidget(HeroItemWidget item) : StatefulWidget
{
    public HeroItemWidget Item => item;

    public Action? OnHold { get; init; }

    public Action? OnClick { get; init; }

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Heroes.HeroItemHoldWrapper;
}

sealed class HeroItemHoldWrapperState : ViewState<HeroItemHoldWrapperWidget>, IHeroItemHoldWrapperState
{
    public HeroItemHoldWrapperState() => Item = CreateChild(() => Widget.Item);

    public override WidgetViewReference View => Widget.ViewReference;

    public IState Item { get; }

    public void Hold() => Widget.OnHold?.Invoke();

    public void Click() => Widget.OnClick?.Invoke();
}
