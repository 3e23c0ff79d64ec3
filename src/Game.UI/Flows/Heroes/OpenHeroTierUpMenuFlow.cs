/*
 * Opens a hero's tier-up screen with the preview on the hero model set one tier and no level
 * ahead; an unknown guid ends the flow without a screen.
 */
using Game.Domain.Heroes;

namespace Game.UI.Flows.Heroes;

public readonly record struct OpenHeroTierUpMenuFlow(string HeroGuid) : IFlow;

sealed class OpenHeroTierUpMenuFlowRunner(HeroesModel heroes) : IFlowRunner<OpenHeroTierUpMenuFlow>
{
    public Task Execute(FlowContext context, OpenHeroTierUpMenuFlow flow)
    {
        if (!heroes.TryGetByGuid(flow.HeroGuid, out var hero))
            return Task.CompletedTask;
        (hero.PreviewLvlIncrement, hero.PreviewTierIncrement) = (0, 1);
        return context.RootNavigator.PushHeroTierUpMenu(hero.Guid);
    }
}
