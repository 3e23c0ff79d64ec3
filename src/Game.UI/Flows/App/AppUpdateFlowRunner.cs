using Engine.Hosting;
using Game.Domain.Navigation;
using Game.UI.Flows.Scenes;
using Velmora;
using Velmora.GameProperties;

namespace Game.UI.Flows.App;

/// The game's answer to every change of the saved game and of the screens.
sealed class AppUpdateFlowRunner(GameHost host, GamePropertiesModel properties) : IFlowRunner<AppUpdateFlow>
{
    public async Task Execute(FlowContext context, AppUpdateFlow flow)
    {
        host.Screen.HighQuality = properties.Get(SettingsGameProperties.HighQuality);
        await context.InitiateFlow(new AutoEquipHeroesFlow());
        await context.InitiateFlow(new TrackProgressFlow());
        await context.InitiateFlow(new CheckSceneChangeFlow());
    }
}
