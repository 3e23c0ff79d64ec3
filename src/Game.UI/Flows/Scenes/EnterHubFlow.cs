/*
 * Serves a pending hub request: leaves the old scene behind the loading screen, brings the map up
 * to date with the current chapter, loads that chapter's scene and then builds the hub's
 * interface. CheckSceneChangeFlow starts it and turns its exceptions into a dead end.
 */
using Engine.Hosting;
using Game.Domain.Campaigns;
using Game.Domain.Definitions;
using Game.Domain.Gameplay;
using Game.Domain.Heroes;
using Game.Domain.Navigation;
using Game.UI.Flows.Hub;
using Velmora.Diagnostics;
using Velmora.Sounds;

namespace Game.UI.Flows.Scenes;

/// <summary>Loads the map of the current chapter and shows the hub over it.</summary>
public readonly record struct EnterHubFlow : IFlow;

sealed class EnterHubFlowRunner(GameHost host, NavigationModel navigation, CampaignsModel campaigns, ISoundTrackService music) : IFlowRunner<EnterHubFlow>
{
    const string TimerCategory = "enter_hub_flow";

    public async Task Execute(FlowContext context, EnterHubFlow flow)
    {
        if (!navigation.HubRequested)
        {
            Log.Error("Hub is not requested");
            return;
        }

        // Taken back before the first await, so that one request isn't served twice.
        navigation.HubRequested = false;
        music.PlayTrack(CoreConstants.Music.HUB);
        context.Execute(new DisableSessionSoundsCommand());
        try
        {
            await SceneChange.Leave(host, context);
            context.Execute(new UpdateHeroMapPositionCommand());
            // The map campaign must match the current one after this, or CheckSceneChangeFlow
            // would request the hub again on each pass in the hub.
            context.Execute(new SyncCurrentMapCampaignCommand());
            ChapterStreet.Show(campaigns.Current!);
            await SceneChange.Load(host, campaigns.Current!.Scene, TimerCategory, "load_hub_scene");
        }
        finally
        {
            // Session sounds come back even if loading throws.
            context.Execute(new EnableSessionSoundsCommand());
        }

        // Set only after loading, so a failed load never counts as being in the hub.
        navigation.CurrentScene = SceneType.Hub;
        context.Execute(new RegisterHubEnterCommand());
        using (DebugTimer.Create(TimerCategory, "push_hub_menu"))
            await context.InitiateFlow(new InitializeHubUIFlow(IsOutOfMission: true));
    }
}
