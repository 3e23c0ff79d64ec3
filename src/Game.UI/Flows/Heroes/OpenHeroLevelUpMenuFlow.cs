/*
 * Opens a hero's level-up screen with the preview on the hero model set one level and no tier
 * ahead; an unknown guid ends the flow without a screen.
 */
using Game.Domain.Heroes;

namespace Game.UI.Flows.Heroes;

public readonly record struct OpenHeroLevelUpMenuFlow(string HeroGuid) : IFlow;

sealed class OpenHeroLevelUpMenuFlowRunner(HeroesModel heroes) : IFlowRunner<OpenHeroLevelUpMenuFlow>
{
    public Task Execute(FlowContext context, OpenHeroLevelUpMenuFlow flow)
    {
        if (!heroes.TryGetByGuid(flow.HeroGuid, out var hero))
            return Task.CompletedTask;
        (hero.PreviewLvlIncrement, hero.PreviewTierIncrement) = (1, 0);
        return context.RootNavigator.PushHeroLevelUpMenu(hero.Guid);
    }
}
