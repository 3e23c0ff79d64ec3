using Velmora.UI.Tutorials;

namespace Game.UI.Flows.Tutorial;

/// Points at the sign with two keys and shows a message, until the player taps.
public readonly record struct ShowTutorialPointerFlow(
    string TutorialKey, string PrimaryKey, string SecondaryKey, bool ShowMessageAtFooter = false, bool ShowMessageAtHeader = false) : IFlow;

sealed class ShowTutorialPointerFlowRunner : IFlowRunner<ShowTutorialPointerFlow>
{
    public async Task Execute(FlowContext context, ShowTutorialPointerFlow flow)
    {
        TutorialObjectGlobal.Enable(flow.PrimaryKey, flow.SecondaryKey);
        try
        {
            await context.GetNavigator(AppNavigatorType.System).PushTutorialPointer(flow.TutorialKey, flow.ShowMessageAtHeader, flow.ShowMessageAtFooter);
        }
        finally
        {
            TutorialObjectGlobal.Disable(flow.PrimaryKey, flow.SecondaryKey);
        }
    }
}
