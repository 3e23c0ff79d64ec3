using Game.Domain.Campaigns;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Game.Domain.Locations;
using Game.Domain.Navigation;

namespace Game.UI.Flows.Scenes;

/// Takes the player where he asked to go. Nothing else loads a scene.
public readonly record struct CheckSceneChangeFlow : IFlow;

sealed class CheckSceneChangeFlowRunner(NavigationModel navigation, GameData gameData, LocationsModel locations, CampaignsModel campaigns)
    : IFlowRunner<CheckSceneChangeFlow>
{
    public async Task Execute(FlowContext context, CheckSceneChangeFlow flow)
    {
        if (navigation.CurrentScene == SceneType.Startup)
            RequestFirstScene(context);

        if (gameData.TargetLocation.Value != null)
        {
            await context.InitiateFlow(new EnterLocationFlow());
            return;
        }

        // A new chapter has a map of its own.
        if (navigation.CurrentScene == SceneType.Hub && campaigns.Current != campaigns.CurrentMapCampaign)
            navigation.HubRequested = true;
        if (navigation.HubRequested)
            await context.InitiateFlow(new EnterHubFlow());
    }

    void RequestFirstScene(FlowContext context)
    {
        if (locations.Get(CoreConstants.Locations.START_LOCATION) is { EnterAtStartup: true } first)
            context.Execute(new RequestEnterLocationCommand(first.Key));
        else
            context.Execute(new RequestEnterHubCommand(null));
    }
}
