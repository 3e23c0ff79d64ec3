using Game.Domain.Heroes;
using Game.Domain.Teams;

namespace Game.UI.Flows.Hub;

/// <summary>The common steps of all flows that open the tab of a kind of battle: an empty team is filled first.</summary>
abstract class OpenModeMenuFlowRunner<TFlow>(string teamKey, string tabKey) : IFlowRunner<TFlow> where TFlow : struct, IFlow
{
    [Inject] protected readonly HeroesModel heroes;
    [Inject] protected readonly TeamsModel teams;

    public Task Execute(FlowContext context, TFlow flow)
    {
        var team = teams.Get(teamKey);
        if (IsToBeFilled(team) && team.Heroes.Count < heroes.UnlockedValues.Length && !team.TeamMaxSizeReached)
            context.Execute(new EquipBestTeamCommand(team.Key));
        return context.InitiateFlow(new SwitchTabFlow(tabKey));
    }

    protected virtual bool IsToBeFilled(TeamModel team) => !team.TeamIsComplete;
}
