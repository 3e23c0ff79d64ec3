using Game.UI.Views.Heroes;

namespace Game.UI.Widgets.Heroes;

/// <summary>Leads to the page on which the hero can be turned, and back.</summary>
public sealed class HeroesModelPreviewButtonWidget : StatefulWidget
{
    public Action? OnActivatePreview { get; init; }

    public bool PreviewEnabled { get; init; }
}

sealed class HeroesModelPreviewButtonState : ViewState<HeroesModelPreviewButtonWidget>, IHeroesModelPreviewButtonState
{
    public override WidgetViewReference View => UiConstants.Views.Heroes.HeroesModelPreviewButton;

    public bool PreviewEnabled => Widget.PreviewEnabled;

    public void ViewModel() => Widget.OnActivatePreview?.Invoke();
}
