using Engine.Hosting;
using Game.Domain.Campaigns;
using Game.Domain.Navigation;
using Velmora.GameProperties;

namespace Game.Domain.Locations;

/// <summary>Wins every mission before the one with the number that the tester has set, and leads to its map.</summary>
public readonly record struct JumpToMissionCheatCommand : ICommand;

sealed class JumpToMissionCheatCommandHandler(GamePropertiesModel properties, LocationsModel locations, CampaignsModel campaigns, GameData gameData)
    : ICommandHandler<JumpToMissionCheatCommand>
{
    public void Execute(CommandContext context, JumpToMissionCheatCommand command)
    {
        var number = properties.Get(GameProperties.Ints.JumpMissionNumber);
        var missions = locations.Values.Where(static location => location.CampaignKey != null).ToArray();
        if (Array.Find(missions, mission => mission.LevelNumber == number) is not { } target)
        {
            Log.Error($"Location with level number - {number} not found");
            return;
        }
        if (target.IsCompletedOnce || target.IsEncountered)
        {
            Log.Error("Location was completed before");
            return;
        }
        if (Array.Exists(missions, mission => mission.IsCompletedOnce && mission.LevelNumber > number))
        {
            Log.Error($"Location {target.Key} is behind actual level number");
            return;
        }

        var campaign = campaigns.Get(target.CampaignKey!);
        foreach (var earlier in campaigns.Values.Where(other => other.Order < campaign.Order))
        {
            earlier.Data.WasIntroduced.Value = true;
            earlier.Data.Completed.Value++;
        }
        foreach (var mission in missions.Where(mission => mission.LevelNumber < number && !mission.IsCompletedOnce))
        {
            context.Execute(new CompleteLocationCommand(mission.Key));
            context.Execute(new EncounterLocationSpawnerCommand(mission.Key));
            context.Execute(new FinishEncounterLocationSpawnerCommand(mission.Key));
        }
        gameData.CurrentCampaign.Value = campaign.Key;
        context.Execute(new RequestEnterHubCommand(null));
        context.RequestUserDataSave();
    }
}
