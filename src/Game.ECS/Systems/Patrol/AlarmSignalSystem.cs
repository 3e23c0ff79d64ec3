using Engine.Audio;
using Game.Domain.Locations;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Patrol;

/// Lets the player hear that somebody has grown suspicious and that the alarm is raised, and for a while see who raised it.
public sealed class AlarmSignalSystem : SystemBase
{
    [Inject] readonly SoundWorld sounds;
    [Inject] readonly LocationsModel locations;
    [Inject] readonly ComponentStore<UnitRaisedAlarmComponent> heralds;

    StateProcessor<Suspicion> suspicious;
    Filter shownHeralds;
    bool wasRaised;

    public override void OnAwake()
    {
        suspicious = new(World.Filter.With<UnitStates.Patrol.SearchEnemy>().Build(), GrowSuspicious);
        shownHeralds = World.Filter.With<UnitRaisedAlarmComponent>().Build();
        wasRaised = false;
    }

    public override void OnUpdate(float deltaTime)
    {
        suspicious.Process();
        if (locations.Current!.AlarmRaised && !wasRaised)
            sounds.Play("alarm_raised");
        wasRaised = locations.Current.AlarmRaised;
        foreach (var unit in shownHeralds)
            if ((heralds.Get(unit).duration -= deltaTime) <= 0)
                heralds.Remove(unit);
    }

    public override void Dispose() => suspicious.Dispose();

    Suspicion GrowSuspicious(Entity unit)
    {
        sounds.Play("suspicion");
        return default;
    }

    struct Suspicion;
}
