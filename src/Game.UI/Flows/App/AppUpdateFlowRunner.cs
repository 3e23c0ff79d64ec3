/*
 * Answers a requested app update with a fixed series of awaited steps: settings, purchases, free
 * squad places and progress first, then the flow of the current scene, and last the check for a
 * scene change. Because each step is awaited, a scene flow that waits, such as a battle showing
 * its result, holds back that check.
 */
using Engine.Hosting;
using Game.Domain.Definitions;
using Game.Domain.Navigation;
using Game.UI.Flows.Battle;
using Game.UI.Flows.Hub;
using Game.UI.Flows.Scenes;
using Velmora.GameProperties;
using Velmora.Purchasing;

namespace Game.UI.Flows.App;

/// <summary>The game's answer to every change of the saved game and of the screens.</summary>
sealed class AppUpdateFlowRunner(GameHost host, GamePropertiesModel properties, NavigationModel navigation) : IFlowRunner<AppUpdateFlow>
{
    public async Task Execute(FlowContext context, AppUpdateFlow flow)
    {
        host.Screen.HighQuality = properties.Get(SettingsGameProperties.HighQuality);
        await context.InitiateFlow(new SettlePurchasesFlow());
        await context.InitiateFlow(new AutoEquipHeroesFlow());
        await context.InitiateFlow(new TrackProgressFlow());
        await UpdateScene(context);
        await context.InitiateFlow(new CheckSceneChangeFlow());
    }

    /// <summary>
    /// The scene is read only when this step is reached. One without a flow here yields a completed
    /// task, so the update goes straight on.
    /// </summary>
    Task UpdateScene(FlowContext context) => navigation.CurrentScene switch
    {
        SceneType.Hub => context.InitiateFlow(new AppUpdateHubFlow()),
        SceneType.Location => context.InitiateFlow(new AppUpdateLocationFlow()),
        SceneType.Tower => context.InitiateFlow(new AppUpdateTowerFlow()),
        SceneType.SpecialOrders => context.InitiateFlow(new AppUpdateSpecialOrdersFlow()),
        SceneType.Stealth => context.InitiateFlow(new AppUpdateStealthMissionFlow()),
        SceneType.StealthPuzzle => context.InitiateFlow(new AppUpdateStealthPuzzleFlow()),
        _ => Task.CompletedTask,
    };
}
