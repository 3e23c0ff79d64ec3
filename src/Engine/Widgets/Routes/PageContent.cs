using Engine.Canvas;

namespace Engine.Widgets.Routes;

// Holds what the game shows as a page. A page that leaves keeps its last look, because what it showed may be gone already.
sealed class PageContent(Route route, IState page) : Widget
{
    static readonly WidgetViewReference ViewReference = new(nameof(PageContent), static () => new Element().Add(new PageContentView()));

    Route Route => route;

    IState Page => page;

    protected internal override State CreateState(StateProvider states) => new PageContentState();

    sealed class PageContentState : ViewState<PageContent>
    {
        public override WidgetViewReference View => ViewReference;

        internal bool IsLeaving => Widget.Route.IsLeaving;

        internal IState Page => Widget.Page;
    }

    sealed class PageContentView : View<PageContentState>
    {
        ViewPanel panel = null!;

        protected override void OnAdded() => panel = Element.Add(new ViewPanel());

        protected override void Render()
        {
            if (State.IsLeaving && panel.Shows(State.Page))
                panel.Rest();
            else
                panel.Render(State.Page);
        }
    }
}
