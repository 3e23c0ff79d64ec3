using Engine.Tasks;
using Game.Domain.Heroes;

namespace Game.UI.Flows.Heroes;

public readonly record struct OpenHeroGearMenuFlow(string HeroGuid) : IFlow;

sealed class OpenHeroGearMenuFlowRunner : IFlowRunner<OpenHeroGearMenuFlow>
{
    public async Task Execute(FlowContext context, OpenHeroGearMenuFlow flow)
    {
        await Wait.Seconds(0.1f);
        context.Execute(new UpdateViewedHeroCommand(flow.HeroGuid));
        await context.RootNavigator.OpenHeroesMenuItemScreenMenu(flow.HeroGuid);
    }
}
