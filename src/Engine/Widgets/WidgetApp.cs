using Engine.Assets;
using Engine.Canvas.Art;
using Engine.Reactive;
using Engine.ViewBinding;
using Engine.Widgets.Animations;

namespace Engine.Widgets;

/// <summary>A running tree of widgets. Once a frame, whatever went stale is built again.</summary>
public sealed class WidgetApp
{
    readonly List<State> dropped = [];
    readonly Signal droppedMore = new();

    WidgetApp(Lifetime lifetime, StateProvider states) => (Lifetime, States) = (lifetime, states);

    /// <summary>The views of the tree.</summary>
    public ViewStock Views { get; } = new();

    /// <summary>How the letters of plain text widgets look.</summary>
    public TextStyle TextStyle
    {
        get => field ?? throw new InvalidOperationException("Text widgets can't be shown, because the widget application has no text style");
        private set;
    }

    internal Lifetime Lifetime { get; }

    internal StateProvider States { get; }

    internal AnimationLoop Animations { get; } = new();

    /// <summary>Shows a tree of widgets in a panel until a lifetime ends. It is built by the time this returns. View files and the theme come from the assets.</summary>
    public static WidgetApp Run(Lifetime lifetime, StateProvider states, ViewPanel panel, Func<BuildContext, Widget> buildRoot, AssetStore? assets = null)
    {
        var app = new WidgetApp(lifetime, states);
        if (assets != null)
        {
            app.Views.LoadFile = assets.Load<ViewAsset>;
            app.TextStyle = assets.Load<Theme>(Theme.Address).Text("body");
        }
        panel.Add(app.Animations);
        var root = State.Create(new Root(buildRoot), new BuildContext(app, null));
        Reaction.Run(lifetime, () => panel.Render(root));
        Reaction.Run(lifetime, app.EndDropped);
        lifetime.Register(() =>
        {
            panel.Unmount();
            app.Views.Clear();
        });
        return app;
    }

    // Ends a state that nothing shows any more, but not at once: the code that runs now may still be using it.
    internal void Drop(State state)
    {
        dropped.Add(state);
        droppedMore.Invalidate();
    }

    void EndDropped()
    {
        droppedMore.Track();
        for (var i = 0; i < dropped.Count; i++) // a state that ends can have others dropped
            dropped[i].End();
        dropped.Clear();
    }

    sealed class Root(Func<BuildContext, Widget> build) : Widget
    {
        internal Widget Build(BuildContext context) => build(context);

        protected internal override State CreateState(StateProvider states) => new RootState();
    }

    sealed class RootState : HigherOrderState<Root>
    {
        protected override Widget Build(BuildContext context) => Widget.Build(context);
    }
}
