namespace Engine.Widgets.Routes;

sealed class NavigatorView : View<NavigatorState>
{
    readonly ChildPanels panels = new();

    protected override void Render()
    {
        var pages = State.Pages;
        var shown = panels.Follow(pages, Element, new ChildFit(TakesWidth: true, TakesHeight: true));
        ShowUncovered(pages, shown);
        for (var i = 0; i < pages.Count; i++)
        {
            // A covered page isn't brought up to date until it can be seen again.
            if (shown[i].IsShown)
                shown[i].Render(pages[i]);
            else
                shown[i].Rest();
            ((RoutePageState)pages[i]).Route.Arrive();
        }
    }

    void ShowUncovered(IReadOnlyList<State> pages, List<ChildPanel> panels)
    {
        var isCovered = false;
        for (var i = pages.Count - 1; i >= 0; i--)
        {
            var route = ((RoutePageState)pages[i]).Route;
            panels[i].IsShown = !isCovered || route.IsLeaving;
            // The second half of a double click must not press what springs up under it.
            panels[i].IsInteractable = route.IsTopmost && route.Animation.IsCompleted;
            isCovered |= !route.IsLeaving && route.Settings.ModalType == ModalType.Fullscreen && route.Animation.IsCompleted;
        }
    }
}
