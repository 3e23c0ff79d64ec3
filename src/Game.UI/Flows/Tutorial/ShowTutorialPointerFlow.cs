using Engine.Hosting;
using Engine.Tasks;
using Engine.Widgets.Routes;
using Velmora.UI.Tutorials;

namespace Game.UI.Flows.Tutorial;

/// <summary>Points at the sign with two keys and shows a message, until the player taps.
/// The last pointer of a lesson can pass a press on the marked place on to the button there, so that players do themselves what they were just told.</summary>
public readonly record struct ShowTutorialPointerFlow(
    string TutorialKey, string PrimaryKey, string SecondaryKey, bool ShowMessageAtFooter = false, bool ShowMessageAtHeader = false, bool PassesPressOn = false) : IFlow;

sealed class ShowTutorialPointerFlowRunner(GameHost host) : IFlowRunner<ShowTutorialPointerFlow>
{
    public async Task Execute(FlowContext context, ShowTutorialPointerFlow flow)
    {
        TutorialObjectGlobal.Enable(flow.PrimaryKey, flow.SecondaryKey);
        try
        {
            await context.GetNavigator(AppNavigatorType.System).PushTutorialPointer(
                flow.TutorialKey, flow.ShowMessageAtHeader, flow.ShowMessageAtFooter, flow.PassesPressOn ? () => PassPressOn(context.RootNavigator).Forget() : null);
        }
        finally
        {
            TutorialObjectGlobal.Disable(flow.PrimaryKey, flow.SecondaryKey);
        }
    }

    // The button may start a flow of its own, which it can't while those of the lesson run. If they lead to another screen, the press was not meant for that.
    async Task PassPressOn(NavigatorState screens)
    {
        var screen = screens.TopmostRoute;
        await Wait.Until(() => Velmora.App.ExecutingFlow == null || screens.TopmostRoute != screen);
        if (screens.TopmostRoute == screen)
            host.Canvas.RepeatPress();
    }
}
