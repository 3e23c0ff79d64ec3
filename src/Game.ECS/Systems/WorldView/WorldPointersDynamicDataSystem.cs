using Engine.Hosting;
using Engine.Reactive;
using Game.ECS.Components.Camera;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Game.ECS.DynamicData;

namespace Game.ECS.Systems.WorldView;

/// <summary>Points from the edge of the screen to the next enemy while none is on it. It runs late, for that edge moves with the camera.</summary>
public sealed class WorldPointersDynamicDataSystem : EntityDynamicDataSystem<WorldPointerUiDynamicData>, ILateSystem
{
    static readonly Vector2 Middle = new(0.5f);

    // The lowest and highest parts of the screen belong to the squad's cards and the mission's progress.
    static readonly Vector2 Lowest = new(0, 0.32f);
    static readonly Vector2 Highest = new(1, 0.88f);

    [Inject] readonly ComponentStore<ViewBoxComponent> viewBoxes;
    [Inject] readonly IGameScreen screen;

    Filter unseenTargets;

    // During a change of hero there are two.
    protected override int UsualCount => 2;

    protected override FilterBuilder Owners => World.Filter.With<HeroSelectedMarker>().Without<HeroDeadMarker>();

    public override void OnAwake()
    {
        base.OnAwake();
        unseenTargets = World.Filter
            .With<UnitComponent>().With<UnitNearestToShootMarker>().With<ViewBoxComponent>().Without<UnitDeadMarker>().Without<UnitVisibleMarker>().Build();
    }

    protected override WorldPointerUiDynamicData Create(Lifetime lifetime) => new(lifetime);

    protected override void Write(Entity entity, WorldPointerUiDynamicData data)
    {
        data.IsVisible.Value = !unseenTargets.IsEmpty;
        if (unseenTargets.IsEmpty)
            return;
        var seen = viewBoxes.Get(unseenTargets.First()).viewPortPosition;
        var way = new Vector2(seen.X, seen.Y) - Middle;
        if (seen.Z < 0)
            way = -way; // what is behind the camera comes out mirrored
        var edge = Vector2.Clamp(Middle + way, Lowest, Highest);
        data.WorldPos = MainCamera.ViewportToWorld(new Vector3(edge, MathF.Abs(seen.Z)), screen.Size);
        data.Rotation.Value = (float.RadiansToDegrees(MathF.Atan2(Middle.X - edge.X, edge.Y - Middle.Y)) + 360) % 360;
    }
}
