using Engine.Canvas;
using Engine.Ecs;
using Engine.Scenes;
using Game.ECS;
using Game.ECS.Requests.Units;
using Velmora.Pools;

namespace Game.Players;

/// <summary>What there is in a running game. Nothing of it may become more and more.</summary>
public sealed class Census(WholeGame game)
{
    public int Entities => game.World.EntityCount;

    /// <summary>Without those that wait in pools for the next time.</summary>
    public int Objects => Count(game.Host.Scenes.Root);

    /// <summary>The elements of all views.</summary>
    public int Elements => Count(game.Host.Canvas);

    /// <summary>What nobody has served.</summary>
    public IEnumerable<RequestChannel> Requests => typeof(UnitDamageRequest).Assembly.GetTypes()
        .Where(static type => type is { IsValueType: true, IsGenericType: false } && type.Name.EndsWith("Request")).Select(game.World.Requests).Where(static channel => !channel.IsEmpty);

    /// <summary>Who is on the map differs from visit to visit, and goes with its systems.</summary>
    public void ClearMap() => game.Host.Scenes.Root.GetInChildren<HubSimulationInstaller>()!.Object.Active = false;

    static int Count(SceneObject parent) => parent.Get<GameObjectPool.Pool>() == null ? 1 + parent.Children.Sum(Count) : 0;

    static int Count(Element parent) => 1 + parent.Children.Sum(Count);
}
