using Engine.Canvas;

namespace Engine.Widgets;

// The panels of a list of children. Each one stays with its state, whatever the order becomes.
sealed class ChildPanels
{
    readonly List<ChildPanel> panels = [];
    Dictionary<State, ChildPanel>? byState;
    IReadOnlyList<State> states = [];

    // Shows a list of children in a container.
    internal void Render(IReadOnlyList<State> states, Element container, ChildFit fit)
    {
        Follow(states, container, fit);
        for (var i = 0; i < panels.Count; i++)
            panels[i].Render(states[i]);
    }

    // Has one panel for each child in a container, in the same order, without rendering them.
    internal List<ChildPanel> Follow(IReadOnlyList<State> states, Element container, ChildFit fit)
    {
        if (states != this.states)
            Rearrange(states, container);
        this.states = states;
        foreach (var panel in panels)
            panel.Fit = fit;
        return panels;
    }

    void Rearrange(IReadOnlyList<State> states, Element container)
    {
        var left = byState;
        byState = new Dictionary<State, ChildPanel>(states.Count);
        panels.Clear();
        foreach (var state in states)
        {
            if (left == null || !left.Remove(state, out var panel))
                panel = container.Add(new ChildPanel());
            panel.MoveToFront();
            byState.Add(state, panel);
            panels.Add(panel);
        }
        if (left != null)
            foreach (var panel in left.Values)
                panel.Dismiss();
    }
}
