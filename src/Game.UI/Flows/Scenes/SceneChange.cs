using Engine.Assets;
using Engine.Hosting;
using Engine.Scenes;
using Engine.Tasks;
using Game.Domain.Flows;
using Game.Domain.Locations;
using Game.ECS.Scripts;
using Velmora.Diagnostics;

namespace Game.UI.Flows.Scenes;

/// <summary>What happens behind the loading screen, on the way to any scene.</summary>
static class SceneChange
{
    /// <summary>Ends the scene in which the player is, and all traces of its battle.</summary>
    public static async Task Leave(GameHost host, FlowContext context)
    {
        await context.RootNavigator.NewRootLoadingScreen();
        host.Scenes.Load(host.Assets, CoreConstants.Scenes.EMPTY);
        // A tester can jump away in the middle of a pause, which nothing would end then.
        host.Clock.IsPaused = false;
        await Wait.Frames(2);
        await context.InitiateFlow(new CleanupGameSessionFlow());
    }

    /// <summary>Begins to make what a battle's street shows, while something else is still to be done before the battle.</summary>
    public static void MakeAhead(GameHost host, FlowContext context, LocationModel location)
    {
        try
        {
            var scene = host.Assets.Load<Prefab>(location.ScenePath).Instantiate();
            if (scene.GetInChildren<MapGenerator>() is { } map)
            {
                context.Execute(new GenerateLocationCommand(location.Key, map.NearSegmentsCount, map.MidSegmentsCount, map.FarSegmentsCount));
                map.Show(location.Near, location.Mid, location.Far);
            }
            host.Screen.Prepare(scene);
        }
        catch (ContentException)
        {
            // The error is reported when the player enters the battle.
        }
    }

    /// <summary>Ends when the scene's systems have set it up and all of it can be shown.</summary>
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
