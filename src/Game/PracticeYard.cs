/*
 * Loads the yard scene, starts its walking system, lays YardScreen over it and listens to the
 * pointer. The scene has to be loaded first, since WalkSystem is given the object "Mark" found in
 * it. A press becomes a WalkRequest, published to the world at the point where it meets the
 * ground.
 */
using Engine.Cameras;
using Engine.Hosting;
using Engine.Scenes;
using Engine.Widgets.Routes;
using Game.ECS.Yard;
using Velmora;

namespace Game;

/// A quiet yard with crates: tap the ground, and somebody walks there.
public static class PracticeYard
{
    const string Scene = "scenes/Practice Yard";
    const float Reach = 200;

    public static void Open(GameHost host)
    {
        var ground = Layer.Define("Surface");
        host.Scenes.Load(host.Assets, Scene);

        var systems = host.World.CreateGroup();
        systems.AddSystem(new WalkSystem(host.Scenes.ActiveScene!.Find("Mark")!));
        host.World.AddGroup(0, systems);

        App.Current.GetNavigator(AppNavigatorType.Root).NewRoot(new Route(new RouteSettings("yard", ModalType.Fullscreen), static (_, _, _) => new YardScreen()));
        host.Input.Pointer += pointer =>
        {
            if (pointer.Action != PointerAction.Press || Camera.FindMain(host.Scenes) is not { } camera)
                return;
            // The ray is tested for 200 units and against the "Surface" layer alone, so a press
            // that meets none of it publishes nothing.
            var ray = camera.ScreenPointToRay(pointer.Position, host.Screen.Size);
            if (host.Physics.Raycast(ray.Origin, ray.Direction, Reach, ground, out var hit))
                host.World.Requests<WalkRequest>().Publish(new WalkRequest(hit.Point));
        };
    }
}
