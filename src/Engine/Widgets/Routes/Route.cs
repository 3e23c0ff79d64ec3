using Engine.Reactive;
using Engine.Tasks;
using Engine.Widgets.Animations;

namespace Engine.Widgets.Routes;

/// <summary>A page on its way through a navigator: from the push until its exit has ended.</summary>
public class Route(
    RouteSettings settings, PageBuilder buildPage, TransitionsBuilder? buildTransitions = null, float transitionSeconds = 0, float reverseTransitionSeconds = 0)
{
    readonly Completion pushed = new();
    readonly Completion<object?> popped = new();
    readonly Atom<bool> isLeaving = new(false);
    readonly List<IBackTarget> backTargets = [];
    IAnimation<float> secondaryAnimation = null!;
    Task? pushTask;
    Task<object?>? popTask;
    object? result;

    /// <summary>Its name and kind.</summary>
    public RouteSettings Settings => settings;

    /// <summary>What watchers of the screens call it: the name of its settings.</summary>
    public string Key => settings.Name;

    /// <summary>Ends when the page stands on the screen. It fails if the page can't be built.</summary>
    public Task PushTask => pushTask ??= WaitForPush();

    /// <summary>Ends with the result of the pop when the page has left the screen.</summary>
    public Task<object?> PopTask => popTask ??= WaitForPop();

    /// <summary>What the back key does if no <see cref="IBackTarget"/> on the page answers it. Without an action the key does nothing.</summary>
    public Action? BackAction { get; set; }

    /// <summary>Runs to 1 when the page enters, and back when it leaves.</summary>
    public AnimationController Animation { get; private set; } = null!;

    /// <summary>Whether the player uses its page: it is not leaving, and no other one lies over it.</summary>
    public bool IsTopmost => Navigator.TopmostRoute == this;

    internal NavigatorState Navigator { get; private set; } = null!;

    // The widget stays the same one, so that a push does not build the pages below anew.
    internal RoutePage Page => field ??= new RoutePage(this);

    internal bool IsLeaving => isLeaving.Value;

    internal bool HasFailed { get; private set; }

    /// <summary>The route whose page is around a place.</summary>
    public static Route Of(BuildContext context) =>
        context.Find<RoutePageState>()?.Route ?? throw new InvalidOperationException("There is no route around this widget");

    /// <summary>The result of the pop, or the type's default when it was popped without one.</summary>
    public async Task<T?> WaitForResult<T>() => await PopTask is T result ? result : default;

    /// <summary>Closes the page. Nothing happens if it is closed already, whoever did that.</summary>
    public void Pop(object? result = null) => Navigator.Pop(this, result);

    /// <summary>Has the back key pop the route with a result.</summary>
    public void PopOnBack(object? result = null) => BackAction = () => Pop(result);

    internal void Begin(NavigatorState navigator)
    {
        if (Navigator != null)
            throw new InvalidOperationException($"Route '{Key}' was pushed before; every push needs a new one");
        Navigator = navigator;
        Animation = new AnimationController(navigator.Context);
        secondaryAnimation = new AnimationAbove(navigator, this);
        if (transitionSeconds <= 0)
            Animation.Forward(0);
    }

    internal void AddBackTarget(Lifetime lifetime, IBackTarget target)
    {
        backTargets.Add(target);
        lifetime.Register(() => backTargets.Remove(target));
    }

    internal bool HandleBack()
    {
        if (backTargets.Exists(static target => target.HandleBack()))
            return true;
        BackAction?.Invoke();
        return BackAction != null;
    }

    internal Widget BuildPage(BuildContext context) => buildPage(context, Animation, secondaryAnimation);

    internal Widget BuildTransitions(BuildContext context, Widget page) =>
        buildTransitions == null ? page : buildTransitions(context, Animation, secondaryAnimation, page);

    // The page has been built, so time can begin to run for it.
    internal void Arrive()
    {
        if (pushed.TrySet())
            Animation.Forward(transitionSeconds);
    }

    internal void Leave(object? result, Action onLeft)
    {
        this.result = result;
        isLeaving.Value = true;
        var wasSeen = pushed.IsCompleted;
        Animation.Reverse(wasSeen ? reverseTransitionSeconds : 0, onLeft);
    }

    internal void End()
    {
        pushed.TrySet();
        popped.TrySet(result);
    }

    internal void Fail(Exception exception)
    {
        HasFailed = true;
        pushed.Fail(exception);
        popped.Fail(exception);
    }

    async Task WaitForPush() => await pushed;

    async Task<object?> WaitForPop() => await popped;
}
