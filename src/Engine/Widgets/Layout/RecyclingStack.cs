using Engine.Canvas;

namespace Engine.Widgets.Layout;

/// <summary>Shows things that come and go many times a second, and makes nothing new for them. Their views place themselves, the newest foremost.</summary>
/// <remarks>
/// A function gives the number of each child's present turn, by its place in the list. In turn 0 the child rests: its state lives on,
/// but its view may serve another child. With every other new number a view takes up the state anew, as if it had never seen it.
/// </remarks>
public sealed class RecyclingStack(IEnumerable<Widget> children, Func<int, int> turnOf) : ParentWidget(children)
{
    /// <summary>The turn of a child that is not seen.</summary>
    public const int Resting = 0;

    Func<int, int> TurnOf => turnOf;

    /// <inheritdoc/>
    protected internal override State CreateState(StateProvider states) => new StackState();

    sealed class StackState : ParentState<RecyclingStack>
    {
        static readonly WidgetViewReference ViewReference = new(nameof(RecyclingStack), static () => new Element().Add(new StackView()));

        public override WidgetViewReference View => ViewReference;
    }

    sealed class StackView : View<StackState>
    {
        readonly List<TurnPanel> panels = [];

        protected override void Activate() => KeepPanels(0);

        protected override void Render()
        {
            var (children, turnOf) = (State.Children, State.Arguments.TurnOf);
            KeepPanels(children.Count);
            for (var i = 0; i < children.Count; i++)
                panels[i].Serve(children[i], turnOf(i));
        }

        void KeepPanels(int count)
        {
            while (panels.Count < count)
                panels.Add(Element.Add(new TurnPanel { IsShown = false }));
            while (panels.Count > count)
            {
                panels[^1].Dismiss();
                panels.RemoveAt(panels.Count - 1);
            }
        }
    }

    sealed class TurnPanel : ViewPanel
    {
        int turn = Resting;

        public void Serve(State child, int next)
        {
            if (next != turn)
            {
                turn = next;
                Vacate();
                IsShown = turn != Resting;
                MoveToFront();
            }
            if (turn != Resting)
                Render(child);
        }

        protected override void ArrangeChildren(Rect inside) => Content?.Hang(inside);
    }
}
