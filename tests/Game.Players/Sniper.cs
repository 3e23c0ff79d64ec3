using System.Numerics;
using Engine.Ecs;
using Engine.Hosting;
using Engine.Physics;
using Game.Domain.Units;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Common;
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;
using Game.ECS.Scripts;
using Game.ECS.Systems.Aiming;

namespace Game.Players;

/// <summary>Solves a puzzle with the mouse, as a patient player would: puts the eye to the scope, holds the breath, and lets go when the shot does what it should.</summary>
public sealed class Sniper(WholeGame game)
{
    const float ShareOfTheWay = 0.1f;
    const float HitByBarrel = 3.5f;
    const float SafeFromBarrel = 5;

    readonly HeroSights sights = game.Get<HeroSights>();
    readonly PhysicsWorld physics = game.Get<PhysicsWorld>();
    readonly AliveUnitsModel units = game.Get<AliveUnitsModel>();
    readonly Filter played = game.World.Filter.With<HeroSelectedMarker>().With<AimTargetComponent>().Build();
    readonly Filter people = game.World.Filter.With<UnitComponent>().Without<UnitDeadMarker>().Build();
    readonly Filter barrels = game.World.Filter.With<DestructibleComponent>().Build();
    readonly RayHit[] hits = new RayHit[64];
    Vector2 pointer;
    bool isHolding;

    /// <summary>Whether the player aims at a neighbour by mistake, instead of the collectors.</summary>
    public bool IsCareless { get; init; }

    /// <summary>How many collectors a shot must get.</summary>
    public int LeastHits { get; init; } = 2;

    /// <summary>Shoots at the barrel instead, when only those stand near it who should.</summary>
    public bool UsesBarrel { get; init; }

    public bool IsOver => units.IsCivilianDead || game.Location.StealthPuzzleTimer <= 0 || !units.Any(isCivilian: false, isDead: false);

    /// <summary>Tells whether all who had to fall have, and nobody else.</summary>
    public bool Solve(float longestSeconds = 120)
    {
        game.Tap("scope");
        game.RunUntil(() => IsOver, longestSeconds, Act);
        return !units.IsCivilianDead && !units.Any(isCivilian: false, isDead: false);
    }

    /// <summary>Waits for the moment, and for what it leads to.</summary>
    public void FireOnce()
    {
        game.Tap("scope");
        game.RunUntil(() => isHolding, beforeEachFrame: Act);
        game.RunUntil(() => !isHolding, beforeEachFrame: Act);
    }

    /// <summary>Does with the mouse what the next frame calls for.</summary>
    public void Act()
    {
        var hero = played.First();
        if (!isHolding)
        {
            Send(PointerAction.Press, game.Host.Screen.Size / 2);
            isHolding = true;
            return;
        }

        Send(PointerAction.Move, pointer + WayToPrey(hero) * ShareOfTheWay);
        if (game.World.Store<WeaponComponent>().Get(hero).charge >= 1 && IsWorthIt(hero))
        {
            Send(PointerAction.Release, pointer);
            isHolding = false;
        }
    }

    // Between all of them: the crosshair is on everybody when they are in line.
    Vector2 WayToPrey(Entity hero)
    {
        if (UsesBarrel)
            return sights.WayTo(hero, MiddleOfBarrel());
        var prey = IsCareless ? Array.FindAll([.. people], IsCivilian)[..1] : Array.FindAll([.. people], person => !IsCivilian(person));
        return prey.Aggregate(Vector2.Zero, (sum, person) => sum + sights.WayTo(hero, ChestOf(person))) / prey.Length;
    }

    bool IsWorthIt(Entity hero)
    {
        if (UsesBarrel)
        {
            var barrel = game.World.Store<PositionComponent>().Get(barrels.First()).position;
            return Array.TrueForAll([.. people], person => Vector3.Distance(ChestOf(person), barrel) is var away && (IsCivilian(person) ? away > SafeFromBarrel : away < HitByBarrel));
        }

        var weapon = game.World.Store<WeaponComponent>().Get(hero);
        var muzzle = weapon.projectileSpawnPoint.Position;
        var way = Vector3.Normalize(game.World.Store<AimTargetComponent>().Get(hero).targetPosition - muzzle);
        var inLine = new HashSet<Entity>();
        foreach (var hit in hits.AsSpan(0, physics.RaycastAll(muzzle, way, 200, weapon.hitMask, hits)))
            if (HitBox.TryGetEntity(hit.Collider, out var entity, out _) && people.Contains(entity))
                inLine.Add(entity);
        var civilians = inLine.Count(IsCivilian);
        return IsCareless ? civilians > 0 : civilians == 0 && inLine.Count >= LeastHits;
    }

    bool IsCivilian(Entity person) => game.World.Store<UnitCivilianMarker>().Has(person);

    // What hangs over its place is hit up there.
    Vector3 MiddleOfBarrel() => game.World.Store<GameObjectComponent>().Get(barrels.First()).gameObject!.GetInChildren<Collider>()!.Middle;

    Vector3 ChestOf(Entity person) => game.World.Store<UnitComponent>().Get(person).position + new Vector3(0, 1.1f, 0);

    void Send(PointerAction action, Vector2 place) => game.Host.Input.Add(new PointerEvent(action, pointer = place));
}
