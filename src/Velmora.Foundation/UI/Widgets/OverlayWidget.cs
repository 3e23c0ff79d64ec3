using Engine.Reactive;
using Engine.Widgets;
using Engine.Widgets.Animations;
using Velmora.Scripts;
using Velmora.UI.Views;

namespace Velmora.UI.Widgets;

/// <summary>A coloured ground behind a page. It comes and goes with the animation of the page's route.</summary>
public sealed class OverlayWidget(AnimationController opacityController, WidgetViewReference view) : Widget
{
    /// <summary>The page.</summary>
    public Widget? Child { get; init; }

    /// <summary>Whether the world need not be drawn while the ground is all there, because nothing of it can be seen.</summary>
    public bool DisableCamera { get; init; }

    internal AnimationController OpacityController => opacityController;

    internal WidgetViewReference View => view;

    /// <inheritdoc/>
    protected override State CreateState(StateProvider states) => new OverlayState();
}

sealed class OverlayState : ViewState<OverlayWidget>, IOverlayState
{
    readonly ChildState child;

    public OverlayState() => child = CreateChild(() => Widget.Child);

    public override WidgetViewReference View => Widget.View;

    public IState Child => child;

    public IAnimation<float> Opacity => Widget.OpacityController;

    protected override void InitState() => Reaction.OnChange(StateLifetime, () => Widget.DisableCamera && Widget.OpacityController.IsCompleted, isCovered =>
    {
        if (isCovered)
            MainCameraControl.AddDisabler(this);
        else
            MainCameraControl.RemoveDisabler(this);
    });

    protected override void Dispose() => MainCameraControl.RemoveDisabler(this);
}
