using Engine.Hosting;
using Game.Domain.Heroes;
using Game.Domain.MainMenu;
using Game.Domain.Navigation;

namespace Game.UI.Flows.Battle;

/// <summary>What every kind of battle does in an update: it serves what the player has asked for, around the steps of its own.</summary>
abstract class BattleUpdateFlowRunner<TFlow> : BattleUpdate, IFlowRunner<TFlow> where TFlow : struct, IFlow
{
    public Task Execute(FlowContext context, TFlow flow) => Update(context);
}

/// <summary>The steps that all kinds of battle share, whatever their flow.</summary>
abstract class BattleUpdate
{
    [Inject] protected readonly GameHost host;
    [Inject] protected readonly NavigationModel navigation;
    [Inject] protected readonly MainMenuStateModel mainMenu;
    [Inject] protected readonly HeroesModel heroes;

    /// <summary>Whether the battle stops for a kind of enemy that the player has not met yet.</summary>
    protected virtual bool IntroducesEnemies => true;

    protected async Task Update(FlowContext context)
    {
        // These flows wait in the battle's time. Begun in a pause, they would keep the pause menu from leaving.
        if (host.Clock.IsPaused || navigation.HubRequested)
            return;
        if (mainMenu.TakeRequestedHero() is { } guid && heroes.TryGetByGuid(guid, out var hero) && hero is { IsDead: false, IsSelected: false })
            await context.InitiateFlow(new SelectHeroFlow(guid));
        await context.InitiateFlow(new UnselectDeadHeroFlow());
        await context.InitiateFlow(new ProcessSkillCastRequestsFlow());
        if (IntroducesEnemies)
            await context.InitiateFlow(new UnitIntroUpdateFlow());
        await UpdateMode(context);
        if (mainMenu.IsPauseRequested)
            await context.InitiateFlow(new OpenPauseMenuFlow());
    }

    /// <summary>The steps of this kind of battle, with its check for the end among them.</summary>
    protected abstract Task UpdateMode(FlowContext context);
}
