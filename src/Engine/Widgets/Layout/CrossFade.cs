/*
 * Keeps a state for each of two children and blends their views by one progress value that runs
 * from 0 to 1. When a new widget turns ShowsSecond round, DidUpdateWidget sends Progress forward
 * or back over the matching time, and the view's Render turns its value into opposite alphas for
 * two stacked panels. Size and interaction go by the flag and not by the progress, so they switch
 * as soon as a fade begins.
 */
using Engine.Canvas;
using Engine.Widgets.Animations;

namespace Engine.Widgets.Layout;

/// <summary>Shows one of two children and fades from one to the other. The hidden one keeps its state.</summary>
public sealed class CrossFade(Widget first, Widget second) : Widget
{
    /// <summary>Whether the second child is shown.</summary>
    public bool ShowsSecond { get; init; }

    /// <summary>How long the second child takes to appear.</summary>
    public float Seconds { get; init; }

    /// <summary>How long the first child takes to come back.</summary>
    public float ReverseSeconds { get; init; }

    Widget First => first;

    Widget Second => second;

    /// <inheritdoc/>
    protected internal override State CreateState(StateProvider states) => new CrossFadeState();

    sealed class CrossFadeState : ViewState<CrossFade>
    {
        static readonly WidgetViewReference ViewReference = new(nameof(CrossFade), static () => new Element().Add(new CrossFadeView()));

        public CrossFadeState()
        {
            First = CreateChild(() => Widget.First);
            Second = CreateChild(() => Widget.Second);
        }

        public override WidgetViewReference View => ViewReference;

        internal ChildState First { get; }

        internal ChildState Second { get; }

        internal bool ShowsSecond => Widget.ShowsSecond;

        // From the first child at 0 to the second one at 1.
        internal AnimationController Progress { get; private set; } = null!;

        protected override void InitState()
        {
            Progress = new AnimationController(Context);
            // A fade of no length, so that a widget that begins with its second child shows it
            // without fading in.
            if (Widget.ShowsSecond)
                Progress.Forward(0);
        }

        protected override void DidUpdateWidget(CrossFade old)
        {
            // A new widget with the same flag must not start a running fade again.
            if (Widget.ShowsSecond == old.ShowsSecond)
                return;
            if (Widget.ShowsSecond)
                Progress.Forward(Widget.Seconds);
            else
                Progress.Reverse(Widget.ReverseSeconds);
        }

        protected override WidgetSize CalculateSize() => (Widget.ShowsSecond ? Second : First).Size;
    }

    sealed class CrossFadeView : View<CrossFadeState>
    {
        ViewPanel first = null!;
        ViewPanel second = null!;

        protected override void OnAdded()
        {
            first = Element.Add(new ViewPanel());
            second = Element.Add(new ViewPanel());
        }

        protected override void Render()
        {
            var progress = State.Progress.Value;
            Show(first, State.First, 1 - progress, !State.ShowsSecond);
            Show(second, State.Second, progress, State.ShowsSecond);
        }

        static void Show(ViewPanel panel, ChildState child, float alpha, bool isWanted)
        {
            panel.Alpha = alpha;
            // The wanted child counts as shown even at alpha 0, and the other one until it has
            // faded out. At progress 0.25 both render, with alphas 0.75 and 0.25; at 1 the first
            // panel rests.
            panel.IsShown = isWanted || alpha > 0;
            panel.IsInteractable = isWanted;
            if (panel.IsShown)
                panel.Render(child);
            else
                panel.Rest();
        }
    }
}
