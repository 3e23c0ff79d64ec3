using Engine.Hosting;
using Game.Domain.Heroes;
using Game.Domain.MainMenu;
using Game.Domain.Navigation;

namespace Game.UI.Flows.Battle;

/// What a mission of the campaign needs in every update.
public readonly record struct AppUpdateLocationFlow : IFlow;

sealed class AppUpdateLocationFlowRunner(GameHost host, NavigationModel navigation, MainMenuStateModel mainMenu, HeroesModel heroes)
    : IFlowRunner<AppUpdateLocationFlow>
{
    public async Task Execute(FlowContext context, AppUpdateLocationFlow flow)
    {
        // These flows wait in the battle's time. Begun in a pause, they would keep the pause menu from leaving.
        if (host.Clock.IsPaused || navigation.HubRequested)
            return;

        if (TakeRequestedHero() is { IsDead: false, IsSelected: false } hero)
            await context.InitiateFlow(new SelectHeroFlow(hero.Guid));
        await context.InitiateFlow(new UnselectDeadHeroFlow());
        await context.InitiateFlow(new ProcessSkillCastRequestsFlow());
        await context.InitiateFlow(new CheckGameOverFlow());
        if (mainMenu.IsPauseRequested)
            await context.InitiateFlow(new OpenPauseMenuFlow());
    }

    HeroModel? TakeRequestedHero()
    {
        var guid = mainMenu.RequestedHeroGuid;
        mainMenu.RequestedHeroGuid = null;
        return guid != null && heroes.TryGetByGuid(guid, out var hero) ? hero : null;
    }
}
