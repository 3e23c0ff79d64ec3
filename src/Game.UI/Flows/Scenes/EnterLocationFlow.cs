using Engine.Hosting;
using Engine.Scenes;
using Game.Domain.Analytics;
using Game.Domain.Data;
using Game.Domain.Gameplay;
using Game.Domain.Locations;
using Game.Domain.Navigation;
using Velmora.Analytics;
using Velmora.Diagnostics;
using Velmora.Sounds;

namespace Game.UI.Flows.Scenes;

/// <summary>Loads the battle that was asked for and shows its screen.</summary>
public readonly record struct EnterLocationFlow : IFlow;

sealed class EnterLocationFlowRunner(
    GameHost host, GameData gameData, LocationsModel locations, NavigationModel navigation, ISoundTrackService music, IUserDataService saves,
    IAnalytics analytics)
    : IFlowRunner<EnterLocationFlow>
{
    const string TimerCategory = "location_enter_flow";

    public async Task Execute(FlowContext context, EnterLocationFlow flow)
    {
        var key = gameData.TargetLocation.Value ?? "";
        if (!locations.TryGet(key, out var location))
        {
            Log.Error("No location with name " + key);
            context.Execute(new RequestEnterHubCommand(null));
            return;
        }

        music.PlayTrack(location.Music);
        await SceneChange.Leave(host, context);
        // A scene that can't be read fails here, before a battle counts as begun.
        host.Assets.Load<Prefab>(location.ScenePath);
        context.Execute(new SyncLocationCommand());
        // The first save of a run is slow, so it happens behind the loading screen, not at the first victory of a new game.
        saves.SaveUserData();
        await context.InitiateFlow(new InitializeLocationFlow());
        await SceneChange.Load(host, location.ScenePath, TimerCategory, "load_location_scene");
        using (DebugTimer.Create(TimerCategory, "push_main_menu"))
            await context.RootNavigator.NewRootMainMenu();
        navigation.CurrentScene = location.SceneType;
        context.Execute(new EnableSessionSoundsCommand());
        InterfaceSounds.Play(location.StartSound);

        if (location.IsRegularMission)
            analytics.Send(new MissionStartAnalyticsEvent(location.LevelNumber));
    }
}
