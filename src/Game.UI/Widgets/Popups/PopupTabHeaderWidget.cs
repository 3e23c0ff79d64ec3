using Game.UI.Views.Popups;

namespace Game.UI.Widgets.Popups;

/// <summary>Nothing in this game uses it. A tab in the header of a popup.</summary>
public sealed class PopupTabHeaderWidget(string tabKey) : StatefulWidget
{
    public string TabKey => tabKey;

    public string ExtraTitle { get; init; } = "";

    public string Icon { get; init; } = "";

    public bool IsActive { get; init; } = true;

    public bool HasMention { get; init; }

    public bool IsLocked { get; init; }

    public Action? OnClick { get; init; }

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.PopupTabHeader;
}

sealed class PopupTabHeaderState : ViewState<PopupTabHeaderWidget>, IPopupHeaderTabState
{
    public override WidgetViewReference View => Widget.ViewReference;

    public string TabKey => Widget.TabKey;

    public bool IsTabActive => Widget.IsActive;

    public string Icon => Widget.Icon;

    public bool HasMention => Widget.HasMention && !Widget.IsLocked;

    public bool IsLocked => Widget.IsLocked;

    public string ExtraTitle => Widget.ExtraTitle;

    public void OnClick() => Widget.OnClick?.Invoke();
}
