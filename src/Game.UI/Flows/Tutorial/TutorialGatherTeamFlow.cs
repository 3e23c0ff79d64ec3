/*
 * Registers the team lesson as free, and plays it by pointing at one hero on the team screen and
 * then placing that hero by command.
 */
using Game.Domain.Heroes;
using Game.Domain.Teams;

namespace Game.UI.Flows.Tutorial;

/// <summary>Puts the first friend into the team that the player is to gather.</summary>
public readonly record struct TutorialGatherTeamFlow(string TutorialKey) : IFlow;

sealed class TutorialGatherTeamFlowRunner : IFlowRunner<TutorialGatherTeamFlow>
{
    [Inject] readonly HeroesModel heroes;

    public TutorialGatherTeamFlowRunner(TutorialScripts scripts) =>
        scripts.Register(CoreConstants.Tutorials.GATHER_TEAM, static key => new TutorialGatherTeamFlow(key), TutorialScripts.CostsNothing);

    public async Task Execute(FlowContext context, TutorialGatherTeamFlow flow)
    {
        await context.InitiateFlow(new ShowTutorialPointerFlow(flow.TutorialKey, "tutorial_team", CoreConstants.Heroes.Wicked, ShowMessageAtFooter: true));
        // Runs after the pointer's flow has ended. It fills slot 0 of the tutorial team, the same
        // team that UpdateTutorialsFlow checks before this step starts. Without the hero the slot
        // stays as it was.
        if (heroes.GetByKey(CoreConstants.Heroes.Wicked) is { } hero)
            context.Execute(new SelectTeamSlotHeroCommand(hero.Guid, CoreConstants.Teams.TUTORIAL_TEAM_4, 0));
    }
}
