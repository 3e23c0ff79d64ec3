/*
 * Shows a hero's model with a button that switches the preview and a zone for touches. The widget
 * sets its own global key, so successive widgets share one identity even when the hero's guid
 * differs. The state passes the preview flag and callback on to the button and holds nothing else.
 */
using Game.UI.Views.Heroes;
using Game.UI.Widgets.Hud;

namespace Game.UI.Widgets.Heroes;

/// <summary>Nothing but the hero, whom the player can turn.</summary>
public sealed class HeroFullModelPreviewWidget : StatefulWidget
{
    public HeroFullModelPreviewWidget(string heroGuid, bool previewEnabled)
    {
        (HeroGuid, PreviewEnabled) = (heroGuid, previewEnabled);
        // Set in the constructor, so that no caller has to remember it. An object initializer that
        // sets Key would replace it.
        Key = HeroFullModelPreviewState.HeroFullPreviewGlobalKey;
    }

    public string HeroGuid { get; }

    public bool PreviewEnabled { get; }

    public Action? OnSwitchPreview { get; init; }
}

sealed class HeroFullModelPreviewState : ViewState<HeroFullModelPreviewWidget>, IHeroFullModelPreviewState
{
    public static readonly GlobalKey<HeroFullModelPreviewState> HeroFullPreviewGlobalKey = new();

    public HeroFullModelPreviewState()
    {
        // Widget is read inside the function, so a rebuild takes the flag and callback of the
        // widget that is current by then.
        ModelPreviewState = CreateChild(() => new HeroesModelPreviewButtonWidget
        {
            OnActivatePreview = Widget.OnSwitchPreview,
            PreviewEnabled = Widget.PreviewEnabled,
        });
        TouchZoneState = CreateChild(static () => new TouchZoneWidget());
    }

    public override WidgetViewReference View => UiConstants.Views.Heroes.HeroFullModelPreview;

    public IState ModelPreviewState { get; }

    public IState TouchZoneState { get; }
}
