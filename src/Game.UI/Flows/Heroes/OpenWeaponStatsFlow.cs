/*
 * Opens the weapon stats screen for a hero's guid and the type of the weapon that hero holds; if
 * either the hero or the weapon is not found, nothing opens.
 */
using Game.Domain.Heroes;
using Game.Domain.Weapons;

namespace Game.UI.Flows.Heroes;

public readonly record struct OpenWeaponStatsFlow(string HeroOwnerGuid) : IFlow;

sealed class OpenWeaponStatsFlowRunner(HeroesModel heroes, WeaponsModel weapons) : IFlowRunner<OpenWeaponStatsFlow>
{
    public Task Execute(FlowContext context, OpenWeaponStatsFlow flow)
    {
        if (!heroes.TryGetByGuid(flow.HeroOwnerGuid, out var hero) || !weapons.TryGet(hero.WeaponKey, out var weapon))
            return Task.CompletedTask;
        return context.RootNavigator.PushWeaponStatsMenu(hero.Guid, weapon.WeaponType);
    }
}
