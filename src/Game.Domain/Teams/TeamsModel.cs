using Velmora.ExpressionParser;

namespace Game.Domain.Teams;

/// <summary>Who goes into which kind of mission.</summary>
public sealed class TeamsModel : KeyedSingleInstanceModel<TeamDef, TeamData, TeamModel>
{
    public TeamsModel(Lifetime lifetime, LookupCollection<TeamDef> defs, GameData gameData, AppSharedFormulaContext formulas)
        : base(lifetime, defs, gameData.Teams.Lookup)
    {
        ProcessEach(lifetime, team => formulas.RegisterVariable($"{team.Key}_is_complete", () => team.TeamIsComplete ? 1 : 0));
    }

    /// <summary>The team of all missions that name no other one.</summary>
    public TeamModel CampaignTeam => Get(CoreConstants.Teams.CAMPAIGN_TEAM);
}
