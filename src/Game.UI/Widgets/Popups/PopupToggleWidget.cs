using Engine.Ecs;
using Game.UI.Views.Popups;
using Velmora.GameProperties;

namespace Game.UI.Widgets.Popups;

/// <summary>Shows and flips a switch of the saved game.</summary>
public sealed class PopupToggleWidget(string toggleKey, BoolGamePropertyName gamePropertyBool) : StatefulWidget
{
    public string ToggleKey => toggleKey;

    public BoolGamePropertyName GamePropertyBool => gamePropertyBool;

    /// <summary>Whether it fills a line of its own.</summary>
    public bool IsWide { get; init; }

    /// <summary>Hears the new value.</summary>
    public Action<bool>? OnToggle { get; init; }
}

sealed class PopupToggleState : ViewState<PopupToggleWidget>, IPopupToggleState
{
    [Inject] readonly GamePropertiesModel gameProperties;
    [Inject] readonly World world;

    public override WidgetViewReference View => Widget.IsWide ? UiConstants.Views.WideToggle : UiConstants.Views.Toggle;

    public string ToggleKey => Widget.ToggleKey;

    public bool Enabled => gameProperties.Get(Widget.GamePropertyBool);

    public void Toggle()
    {
        world.Execute(new SetBoolGamePropertyCommand(Widget.GamePropertyBool, !Enabled));
        Widget.OnToggle?.Invoke(Enabled);
    }
}
