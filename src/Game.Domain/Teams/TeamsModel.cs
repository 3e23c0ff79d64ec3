using Velmora.ExpressionParser;

namespace Game.Domain.Teams;

/// Who goes into which kind of mission.
public sealed class TeamsModel : KeyedSingleInstanceModel<TeamDef, TeamData, TeamModel>
{
    public TeamsModel(Lifetime lifetime, LookupCollection<TeamDef> defs, GameData gameData, AppSharedFormulaContext formulas)
        : base(lifetime, defs, gameData.Teams.Lookup)
    {
        // The names are known before a new game has its teams: conditions remember what they did not find.
        foreach (var def in defs.Items)
            formulas.RegisterVariable($"{def.key}_is_complete", () => TryGet(def.key, out var team) && team.TeamIsComplete ? 1 : 0);
    }

    /// The team of all missions that name no other one.
    public TeamModel CampaignTeam => Get(CoreConstants.Teams.CAMPAIGN_TEAM);
}
