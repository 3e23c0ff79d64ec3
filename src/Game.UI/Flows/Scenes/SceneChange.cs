using Engine.Hosting;
using Engine.Tasks;
using Game.Domain.Flows;
using Velmora.Diagnostics;

namespace Game.UI.Flows.Scenes;

/// What happens behind the loading screen, on the way to any scene.
static class SceneChange
{
    /// Ends the scene in which the player is, and all traces of its battle.
    public static async Task Leave(GameHost host, FlowContext context)
    {
        await context.RootNavigator.NewRootLoadingScreen();
        host.Scenes.Load(host.Assets, CoreConstants.Scenes.EMPTY);
        // A tester can jump away in the middle of a pause. Nobody would end it any more.
        host.Clock.IsPaused = false;
        await Wait.Frames(2);
        await context.InitiateFlow(new CleanupGameSessionFlow());
    }

    /// Ends when the scene's systems have set it up and all of it can be shown.
    public static async Task Load(GameHost host, string scene, string timerCategory, string timerName)
    {
        using (DebugTimer.Create(timerCategory, timerName))
            host.Scenes.Load(host.Assets, scene);
        using (DebugTimer.Create(timerCategory, "load_preview_scene"))
            host.Scenes.Load(host.Assets, CoreConstants.Scenes.PREVIEW, add: true);

        // The systems choose the street's pieces and place the cameras first.
        await Wait.Frames(2);
        await host.PrepareScenes();

        // The first collection after loading takes more than a frame. Play makes too little to bring on another.
        GC.Collect(1);
    }
}
