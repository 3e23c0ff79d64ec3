/*
 * Cross-fades children by keeping a list of entries, each a widget with its own animation. An
 * update either swaps the child inside the last entry or runs that entry's animation back and
 * appends a new one. The changed signal has the child states rebuilt from the list, and the view
 * takes each panel's alpha from the entry at the same index. An entry leaves the list when its way
 * back is finished.
 */
using Engine.Canvas;
using Engine.Reactive;
using Engine.Widgets.Animations;

namespace Engine.Widgets.Layout;

/// <summary>Shows one child. When another one takes its place, by type or key, the old one fades out while the new one fades in.</summary>
public sealed class AnimatedSwitcher(Widget child) : Widget
{
    /// <summary>How long a child takes to appear.</summary>
    public float Seconds { get; init; }

    /// <summary>How long a child takes to vanish.</summary>
    public float ReverseSeconds { get; init; }

    Widget Child => child;

    /// <inheritdoc/>
    protected internal override State CreateState(StateProvider states) => new SwitcherState();

    sealed class SwitcherState : ViewState<AnimatedSwitcher>
    {
        static readonly WidgetViewReference ViewReference = new(nameof(AnimatedSwitcher), static () => new Element().Add(new SwitcherView()));

        readonly ChildStates children;
        readonly Signal changed = new();

        // Those that vanish come first.
        readonly List<Entry> entries = [];

        public SwitcherState() => children = CreateChildren(BuildChildren);

        public override WidgetViewReference View => ViewReference;

        internal IReadOnlyList<State> Children => children.Current;

        internal IReadOnlyList<Entry> Entries => entries;

        /// <summary>
        /// Zero seconds give an infinite speed, so the controller jumps to 1 and the first child
        /// appears without a fade.
        /// </summary>
        protected override void InitState() => Enter(0);

        protected override void DidUpdateWidget(AnimatedSwitcher old)
        {
            var last = entries[^1];
            if (Widget.Child.CanReplace(last.Child))
            {
                // The entry and its animation stay. Setting the child has EntryState build again,
                // as its Build reads it.
                last.Child = Widget.Child;
                return;
            }
            // Runs back from where the animation stands: at 0.5 with 0.4 seconds it takes about
            // 0.2. With 0 seconds the callback runs inside this call, so the entry is gone before
            // Enter adds the next.
            last.Animation.Reverse(Widget.ReverseSeconds, () => Remove(last));
            Enter(Widget.Seconds);
        }

        protected override WidgetSize CalculateSize() => Children[^1].Size;

        IEnumerable<Widget> BuildChildren()
        {
            // The list itself can't be followed, so whatever changes it must invalidate this
            // signal.
            changed.Track();
            return entries;
        }

        void Enter(float seconds)
        {
            var entry = new Entry(Widget.Child, new AnimationController(Context));
            entries.Add(entry);
            entry.Animation.Forward(seconds);
            changed.Invalidate();
        }

        void Remove(Entry entry)
        {
            entries.Remove(entry);
            changed.Invalidate();
        }
    }

    // Has a key of its own, because a child may come back while it still vanishes.
    sealed class Entry : Widget
    {
        readonly Atom<Widget> child;

        internal Entry(Widget child, AnimationController animation)
        {
            this.child = new Atom<Widget>(child);
            Animation = animation;
            Key = Key.Of(this);
        }

        internal Widget Child
        {
            get => child.Value;
            set => child.Value = value;
        }

        internal AnimationController Animation { get; }

        protected internal override State CreateState(StateProvider states) => new EntryState();
    }

    sealed class EntryState : HigherOrderState<Entry>
    {
        protected override Widget Build(BuildContext context) => Widget.Child;
    }

    sealed class SwitcherView : View<SwitcherState>
    {
        readonly ChildPanels children = new();

        protected override void Render()
        {
            // Panels come in the order of the entries, so one index fits panels, children and
            // entries.
            var panels = children.Follow(State.Children, Element, new ChildFit(TakesWidth: true, TakesHeight: true));
            for (var i = 0; i < panels.Count; i++)
            {
                var isWanted = i == panels.Count - 1;
                panels[i].Alpha = State.Entries[i].Animation.Value;
                panels[i].IsInteractable = isWanted;
                if (isWanted)
                    panels[i].Render(State.Children[i]);
                else
                    panels[i].Rest();
            }
        }
    }
}
