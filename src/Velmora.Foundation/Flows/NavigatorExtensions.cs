using Engine.Ecs;
using Engine.Widgets.Routes;

namespace Velmora;

/// <summary>Nothing in this game uses it. Closing screens as a flow.</summary>
public static class NavigatorExtensions
{
    /// <summary>Closes the topmost page, unless a flow runs that doesn't want to be disturbed.</summary>
    public static void PopInFlow(this NavigatorState navigatorState) => World.Default.InitiateFlow(() =>
    {
        navigatorState.Pop();
        return Task.CompletedTask;
    });
}
