/*
 * Turns pending requests into scene loads. At startup it first makes a request itself, then tries
 * the target location, and enters the hub if that was asked for or the location failed. The
 * requests live in shared models, so a step can redirect the later ones in the same pass.
 */
using Engine.Hosting;
using Game.Domain.Campaigns;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Game.Domain.Locations;
using Game.Domain.Navigation;
using Game.ECS.Events;

namespace Game.UI.Flows.Scenes;

/// <summary>Takes the player where they asked to go. Nothing else loads a scene.</summary>
public readonly record struct CheckSceneChangeFlow : IFlow;

sealed class CheckSceneChangeFlowRunner(NavigationModel navigation, GameData gameData, LocationsModel locations, CampaignsModel campaigns)
    : IFlowRunner<CheckSceneChangeFlow>
{
    public async Task Execute(FlowContext context, CheckSceneChangeFlow flow)
    {
        if (navigation.CurrentScene == SceneType.Startup)
            RequestFirstScene(context);

        // Once a location is entered the pass ends. On false it goes on, so the hub can be entered
        // without waiting for another pass.
        if (gameData.TargetLocation.Value is { } target && await TryEnterLocation(context, target))
            return;

        // A new chapter has a map of its own.
        if (navigation.CurrentScene == SceneType.Hub && campaigns.Current != campaigns.CurrentMapCampaign)
            navigation.HubRequested = true;
        if (navigation.HubRequested)
            await EnterHub(context);
    }

    void RequestFirstScene(FlowContext context)
    {
        // If the start location is missing or not marked for startup, the game begins in the hub.
        if (locations.Get(CoreConstants.Locations.START_LOCATION) is { EnterAtStartup: true } first)
            context.Execute(new RequestEnterLocationCommand(first.Key));
        else
            context.Execute(new RequestEnterHubCommand(null));
    }

    async Task<bool> TryEnterLocation(FlowContext context, string key)
    {
        try
        {
            await context.InitiateFlow(new EnterLocationFlow());
            // EnterLocationFlow asks for the hub itself when no location has the key, and returns
            // without an exception. The flag tells that case from a real entry.
            return !navigation.HubRequested;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"The location '{key}' can't be entered");
            // No battle runs any more. Otherwise the next update would take the empty street for a defeat.
            navigation.CurrentScene = SceneType.Startup;
            // The request is made here and served by the caller, which reads HubRequested after
            // this method returns false.
            context.Execute(new RequestEnterHubCommand(null));
            context.PublishEvent(AlertNotificationEvent.BadNews(CoreConstants.AlertNotifications.MISSION_NOT_LOADED));
            return false;
        }
    }

    static async Task EnterHub(FlowContext context)
    {
        try
        {
            await context.InitiateFlow(new EnterHubFlow());
        }
        catch (Exception exception)
        {
            // The hub is where a failed location falls back to, so its own failure has no fallback
            // left. The cause is kept as the inner exception.
            throw new DeadEndException("The hub can't be entered", exception);
        }
    }
}
