using Engine.Widgets.Routes;
using Game.UI.Views.Popups;

namespace Game.UI.Widgets.Popups;

/// <summary>A titled frame around whatever a popup shows. It is as high as its content.</summary>
public sealed class PopupWidget(string popupKey) : StatefulWidget
{
    /// <summary>The height of content that takes all it can get.</summary>
    public const float DEFAULT_HEIGHT = 930;

    public string PopupKey => popupKey;

    public Widget? Content { get; init; }

    /// <summary>Whether texts in the content make the frame higher, instead of the size that the content's view has.</summary>
    public bool FitsContent { get; init; }

    /// <summary>Stands below the frame.</summary>
    public Widget? Footer { get; init; }

    /// <summary>Stands above the frame.</summary>
    public Widget? Header { get; init; }

    /// <summary>Without it there is no close button.</summary>
    public Action? OnClose { get; init; }

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Popup;
}

sealed class PopupState : ViewState<PopupWidget>, IPopupState, ICloseable
{
    readonly ChildState content;
    readonly ChildState footer;
    readonly ChildState header;

    public PopupState()
    {
        content = CreateChild(() => Widget.Content);
        footer = CreateChild(() => Widget.Footer);
        header = CreateChild(() => Widget.Header);
    }

    public override WidgetViewReference View => Widget.ViewReference;

    public string PopupKey => Widget.PopupKey;

    public IState Content => content;

    public IState FooterContent => footer;

    public IState HeaderContent => header;

    public bool FitsContent => Widget.FitsContent;

    public float ContentHeight => float.IsPositiveInfinity(content.Size.MaxHeight) ? PopupWidget.DEFAULT_HEIGHT : content.Size.MaxHeight;

    public bool CanClose => Widget.OnClose != null;

    public void OnClose() => Widget.OnClose?.Invoke();

    void ICloseable.Close() => OnClose();
}
