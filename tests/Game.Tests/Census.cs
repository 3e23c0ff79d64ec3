using Engine.Canvas;
using Engine.Ecs;
using Engine.Scenes;
using Game.ECS;
using Game.ECS.Requests.Units;
using Velmora.Pools;

namespace Game.Tests;

/// What there is in a running game. Nothing of it may become more and more.
public sealed class Census(WholeGame game)
{
    public int Entities => game.World.EntityCount;

    /// Without those that wait in pools for the next time.
    public int Objects => Count(game.Host.Scenes.Root);

    /// The elements of all views.
    public int Elements => Count(game.Host.Canvas);

    /// What nobody has served.
    public IEnumerable<RequestChannel> Requests => typeof(UnitDamageRequest).Assembly.GetTypes()
        .Where(static type => type is { IsValueType: true, IsGenericType: false } && type.Name.EndsWith("Request")).Select(game.World.Requests).Where(static channel => !channel.IsEmpty);

    /// Who is on the map differs from visit to visit, and goes with its systems.
    public void ClearMap() => game.Host.Scenes.Root.GetInChildren<HubSimulationInstaller>()!.Object.Active = false;

    static int Count(SceneObject parent) => parent.Get<GameObjectPool.Pool>() == null ? 1 + parent.Children.Sum(Count) : 0;

    static int Count(Element parent) => 1 + parent.Children.Sum(Count);
}
