using Engine.Hosting;
using Engine.Navigation;
using Game.Domain.Locations;
using Game.Domain.Units;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Units;

namespace Game.ECS.Systems.Units;

/// <summary>Decides when and where the next enemy comes.</summary>
public sealed class UnitsGeneratingSystem : SystemBase
{
    const float ElbowRoom = 1.2f;

    // To either side and a step towards the squad, so that no unit hides behind another.
    static readonly Vector3[] PlacesBeside = [new(1.9f, 0, -1.2f), new(-1.9f, 0, -1.2f), new(3.4f, 0, -0.4f), new(-3.4f, 0, -0.4f)];

    [Inject] readonly RequestChannel<UnitSpawnRequest> spawnRequests;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<SpawnSpotComponent> spawnSpots;
    [Inject] readonly ComponentStore<ShootSpotComponent> shootSpots;
    [Inject] readonly UnitsModel unitsModel;
    [Inject] readonly UnitSpawnsModel unitSpawnsModel;
    [Inject] readonly LocationsModel locationsModel;
    [Inject] readonly SceneTree scenes;

    readonly NavigationPath localPath = new();

    // The street does not change during a battle, so the ways into it are looked for once.
    readonly List<Post> posts = [];

    Filter unitsFilter;
    float delay;

    // An enemy is counted when it is chosen. If it finds no place it must come later, or the battle could never be won.
    string? waitingKind;

    public override void OnAwake()
    {
        unitsFilter = World.Filter.With<UnitComponent>().Build();
        (delay, waitingKind) = (0, null);
        foreach (var entity in World.Filter.With<ShootSpotComponent>().Build())
            if (FindSpawnSpot(shootSpots.Get(entity)) is { } wayIn)
                posts.Add(new Post(entity, shootSpots.Get(entity), wayIn));
    }

    public override void OnUpdate(float deltaTime)
    {
        var location = locationsModel.Current!;
        delay -= deltaTime;
        if (delay > 0 || unitsFilter.Count >= location.MaxSpawnCount || (waitingKind == null && !HasMoreToSend(location)))
            return;

        delay = location.SpawnFrequency;
        waitingKind ??= World.Execute(new SelectUnitCommand(location.Key), default(string));
        if (waitingKind != null && TrySpawnUnit(unitsModel.Get(waitingKind)))
            waitingKind = null;
    }

    public override void Dispose() => posts.Clear();

    /// <summary>One enemy calls another, which appears where the first one stands and shares its spot. What can't walk is set down beside it, if there is room.</summary>
    public void ConjureUnit(string unitKey, Entity sourceEntity)
    {
        if (!units.TryGet(sourceEntity, out var source))
            return;
        if (unitsModel.Get(unitKey).Def.baseMovementSpeed > 0)
            spawnRequests.Publish(new UnitSpawnRequest(unitKey, source.position, Quaternion.Identity, source.currentSpotEntity, Grounded: false));
        else if (FindRoomBeside(source.position) is { } place)
            spawnRequests.Publish(new UnitSpawnRequest(unitKey, place, UnitsSpawnSystem.FacingSquad, Entity.Invalid, Grounded: true));
    }

    // A special order has one enemy: its boss. In missions that begin unnoticed, all enemies are there from the start.
    static bool HasMoreToSend(LocationModel location) =>
        location.RemainingUnits > 0 && location is not ({ BeginsUnnoticed: true } or { IsSpecialOrder: true, CurrentSpawnCount: > 0 });

    bool TrySpawnUnit(UnitModel unit)
    {
        unitSpawnsModel.TryGet(unit.Spawn, out var group);
        if ((DrawPost(unit, group) ?? DrawPost(unit, preferredBy: null)) is { } post)
        {
            spawnRequests.Publish(new UnitSpawnRequest(unit.Key, post.WayIn, UnitsSpawnSystem.FacingSquad, post.Entity, Grounded: !post.Spot.spawnAt));
            return true;
        }
        // It is an error only if the scene has no such spot at all, not if all are taken.
        if (!posts.Exists(each => each.Suits(unit)))
            Log.Error($"Appropriate spot for unit {unit.Key} not found!");
        return false;
    }

    Vector3? FindRoomBeside(Vector3 centre)
    {
        foreach (var place in PlacesBeside)
            if (IsFree(centre + place))
                return centre + place;
        return null;
    }

    bool IsFree(Vector3 place)
    {
        foreach (var unit in unitsFilter)
            if (Vector3.Distance(units.Get(unit).position, place) < ElbowRoom)
                return false;
        return true;
    }

    // Each free post has the same chance. Flyers may share one.
    Post? DrawPost(UnitModel unit, UnitSpawnModel? preferredBy)
    {
        Post? drawn = null;
        var candidates = 0;
        foreach (var post in posts)
            if (post.Suits(unit) && (unit.IsFlying || post.Spot.occupiedEntities.Count == 0) && preferredBy?.IsPreferredRange(post.Spot.range) != false
                && RandomUtils.Source.Next(++candidates) == 0)
                drawn = post;
        return drawn;
    }

    // The nearest spawn spot with a way to this shoot spot for the units that may hold it.
    Vector3? FindSpawnSpot(in ShootSpotComponent shootSpot)
    {
        var target = shootSpot.root.Position;
        if (shootSpot.spawnAt)
            return target;

        Vector3? nearest = null;
        var nearestDistance = float.MaxValue;
        foreach (var entity in World.Filter.With<SpawnSpotComponent>().Build())
        {
            var spot = spawnSpots.Get(entity);
            var distance = Vector3.Distance(spot.root.Position, target);
            if (distance > nearestDistance || spot.flying != shootSpot.flying)
                continue;
            if (spot.flying ? spot.onlyFlyingBoss || !shootSpot.bossOnly : CanWalk(spot.root.Position, target))
                (nearest, nearestDistance) = (spot.root.Position, distance);
        }
        return nearest;
    }

    bool CanWalk(Vector3 from, Vector3 to) => scenes.Track<NavigationSurface>() is [var surface, ..] && surface.Mesh.FindPath(from, to, localPath);

    /// <summary>A shoot spot that can be reached, and the point where its units appear.</summary>
    readonly record struct Post(Entity Entity, ShootSpotComponent Spot, Vector3 WayIn)
    {
        public bool Suits(UnitModel unit) => Spot.bossOnly == unit.IsBoss && Spot.flying == unit.IsFlying;
    }
}
