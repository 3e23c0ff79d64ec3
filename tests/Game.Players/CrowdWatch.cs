using System.Numerics;
using Engine.Ecs;
using Game.ECS.Components.Navigation;
using Game.ECS.Components.Units;

namespace Game.Players;

/// <summary>Finds enemies on foot who stand in one another. To pass through a comrade takes a moment, and whoever is called has time to step aside.</summary>
public sealed class CrowdWatch(WholeGame game)
{
    // In metres. Two who stand side by side need more.
    const float Inside = 0.45f;
    const float LongestSeconds = 6;

    readonly Filter walkers = game.World.Filter.With<UnitComponent>().Without<UnitDeadMarker>().Without<UnitChildMarker>().Without<FlyingAgentComponent>().Build();
    readonly Dictionary<(Entity, Entity), double> beginnings = [];
    readonly HashSet<(Entity, Entity)> seen = [];

    /// <summary>Each pair that stood so for too long, with its place.</summary>
    public List<string> Found { get; } = [];

    /// <summary>Comes after each frame, or at least some times a second.</summary>
    public void Look()
    {
        seen.Clear();
        for (var i = 0; i < walkers.Count; i++)
            for (var k = i + 1; k < walkers.Count; k++)
                Compare(walkers[i], walkers[k]);
        foreach (var pair in beginnings.Keys)
            if (!seen.Contains(pair))
                beginnings.Remove(pair);
    }

    void Compare(Entity one, Entity other)
    {
        var units = game.World.Store<UnitComponent>();
        var (first, second) = (units.Get(one), units.Get(other));
        if (Vector3.Distance(first.position, second.position) > Inside)
            return;
        var (pair, now) = ((one, other), game.Host.Clock.Time);
        seen.Add(pair);
        beginnings.TryAdd(pair, now);
        if (now - beginnings[pair] < LongestSeconds)
            return;
        beginnings[pair] = double.MaxValue; // told once
        Found.Add($"{first.model.Key} and {second.model.Key} at {first.position:0.0} in {game.Location.Key}");
    }
}
