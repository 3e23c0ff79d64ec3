/*
 * Opens a hero's main info screen only when both the hero's guid and the weapon key on that hero
 * are found; otherwise it ends without a screen.
 */
using Game.Domain.Heroes;
using Game.Domain.Weapons;

namespace Game.UI.Flows.Heroes;

public readonly record struct OpenHeroMainInfoFlow(string HeroOwnerGuid) : IFlow;

sealed class OpenHeroMainInfoFlowRunner(HeroesModel heroes, WeaponsModel weapons) : IFlowRunner<OpenHeroMainInfoFlow>
{
    public Task Execute(FlowContext context, OpenHeroMainInfoFlow flow)
    {
        if (!heroes.TryGetByGuid(flow.HeroOwnerGuid, out var hero) || !weapons.TryGet(hero.WeaponKey, out _))
            return Task.CompletedTask;
        return context.RootNavigator.PushHeroMainInfoMenu(hero.Guid, hero.Key);
    }
}
