using Engine.Hosting;
using Engine.Tasks;
using Velmora.UI.Tutorials;

namespace Game.UI.Flows.Tutorial;

/// Points at the sign with two keys and shows a message, until the player taps.
/// The last pointer of a lesson can pass a press on the marked place on to the button there: the player does himself what he was just told.
public readonly record struct ShowTutorialPointerFlow(
    string TutorialKey, string PrimaryKey, string SecondaryKey, bool ShowMessageAtFooter = false, bool ShowMessageAtHeader = false, bool PassesPressOn = false) : IFlow;

sealed class ShowTutorialPointerFlowRunner(GameHost host) : IFlowRunner<ShowTutorialPointerFlow>
{
    // A lesson is over within some frames. What takes longer is something new, for which the press was not meant.
    const float LongestEnd = 1;

    public async Task Execute(FlowContext context, ShowTutorialPointerFlow flow)
    {
        TutorialObjectGlobal.Enable(flow.PrimaryKey, flow.SecondaryKey);
        try
        {
            await context.GetNavigator(AppNavigatorType.System).PushTutorialPointer(
                flow.TutorialKey, flow.ShowMessageAtHeader, flow.ShowMessageAtFooter, flow.PassesPressOn ? () => PassPressOn().Forget() : null);
        }
        finally
        {
            TutorialObjectGlobal.Disable(flow.PrimaryKey, flow.SecondaryKey);
        }
    }

    // The button may start a flow of its own, which it can't while those of the lesson run.
    async Task PassPressOn()
    {
        await Wait.Until(static () => Velmora.App.ExecutingFlow == null, LongestEnd);
        if (Velmora.App.ExecutingFlow == null)
            host.Canvas.RepeatPress();
    }
}
