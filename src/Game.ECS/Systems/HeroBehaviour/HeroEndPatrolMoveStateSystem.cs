/*
 * Brings a hero in the EndPatrolMove state from the end of the run into cover. Each update counts
 * down the state's duration while TakePlace turns the hero to the patrol point and sets the camera
 * ranges. When the time is up, EnterZone records the new zone, raises the alarm for units waiting
 * there and starts the cover state.
 */
using Engine.Hosting;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Patrol;
using Game.ECS.Components.Units;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.HeroBehaviour;

/// <summary>A hero who has reached a zone turns to it and ducks. If there was an alarm, the zone's enemies have waited for this.</summary>
public sealed class HeroEndPatrolMoveStateSystem : SystemBase
{
    // In metres. A hero who is farther from the cover found no way to it.
    const float Astray = 1;

    const float TurnSpeed = 20;

    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<PatrolComponent> ways;
    [Inject] readonly ComponentStore<PatrolZoneComponent> zones;
    [Inject] readonly ComponentStore<HeroStates.Patrol.EndPatrolMove> arrivals;
    [Inject] readonly ComponentStore<PositionComponent> positions;
    [Inject] readonly ComponentStore<RotationComponent> rotations;
    [Inject] readonly ComponentStore<HeroCameraComponent> cameras;
    [Inject] readonly ComponentStore<HeroAimFromInputComponent> aims;
    [Inject] readonly ComponentStore<UnitShouldBeTriggeredMarker> waits;
    [Inject] readonly ComponentStore<UnitTriggeredMarker> alarms;

    Filter arriving;
    Filter waiting;

    public override void OnAwake()
    {
        arriving = World.Filter.With<HeroComponent>().With<PatrolComponent>().With<HeroStates.Patrol.EndPatrolMove>().Without<HeroDeadMarker>().Build();
        waiting = World.Filter.With<UnitComponent>().With<UnitShouldBeTriggeredMarker>().Without<UnitDeadMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in arriving)
        {
            ref var arrival = ref arrivals.Get(hero);
            arrival.duration -= deltaTime;
            // In the last frame the share is 1, so the Slerp ends exactly on the point's direction
            // however long the frames were.
            var share = arrival.duration > 0 ? Smoothing.ShareAtRate(TurnSpeed, deltaTime) : 1;
            if (ways.Get(hero).Find(arrival.targetZoneNumber) is { } point)
                TakePlace(hero, point, share);
            // Doesn't depend on a point having been found, so a zone without one can't hold the
            // hero in this state.
            if (arrival.duration <= 0)
                EnterZone(hero, arrival.targetZoneNumber);
        }
    }

    void TakePlace(Entity hero, PatrolPointConfig point, float share)
    {
        ref var position = ref positions.Get(hero).position;
        // A hero 0.8 m off stays where the run ended, while one 3 m off is put right on the point.
        if (Vector3.Distance(position, point.Transform.Position) > Astray)
            position = point.Transform.Position;

        ref var rotation = ref rotations.Get(hero).rotation;
        rotation = Quaternion.Slerp(rotation, point.Transform.Forward.Flat().ToRotation(), share);

        ref var camera = ref cameras.Get(hero);
        (camera.rotationRangeX, camera.rotationRangeY) = (point.rotationRangeX, point.rotationRangeY);
    }

    void EnterZone(Entity hero, int number)
    {
        // Both numbers change together, and only on arrival. The systems that send the hero on
        // take zoneNumber + 1 as the next target.
        ways.Get(hero).currentPointNumber = zones.Get(hero).zoneNumber = number;
        aims.Get(hero).screenPosition = new Vector3(PortraitColumn.Size / 2, 0);
        // Units waiting in other zones keep their marker until a hero enters theirs.
        foreach (var unit in waiting)
            if (zones.Get(unit).zoneNumber == number)
            {
                waits.Remove(unit);
                alarms.Add(unit);
            }
        heroes.Get(hero).stateMachine.StartCover();
    }
}
