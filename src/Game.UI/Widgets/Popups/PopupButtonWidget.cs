using Game.UI.Views.Popups;

namespace Game.UI.Widgets.Popups;

public sealed class PopupButtonWidget(string buttonKey) : StatefulWidget
{
    public string ButtonKey => buttonKey;

    public Action? OnClick { get; init; }

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Button;

    /// <summary>What the label shows in place of its arguments.</summary>
    public string[] TitleArgs { get; init; } = [];
}

sealed class PopupButtonState : ViewState<PopupButtonWidget>, IPopupButtonState
{
    public override WidgetViewReference View => Widget.ViewReference;

    public string ButtonKey => Widget.ButtonKey;

    public string GetArg(int index) => Widget.TitleArgs.ElementAtOrDefault(index) ?? "";

    public void Click() => Widget.OnClick?.Invoke();
}
