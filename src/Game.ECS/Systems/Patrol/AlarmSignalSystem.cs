/*
 * Plays the sounds of the search and the alarm and counts down the marks of those who raised it.
 * Each update processes the searching units first, as Tick works on that same set. The alarm
 * counts as raised when the location says so or a herald is present, and it sounds once until
 * OnAwake runs again.
 */
using Engine.Audio;
using Game.Domain.Locations;
using Game.ECS.Components.Units;

namespace Game.ECS.Systems.Patrol;

/// <summary>Lets the player hear who grows suspicious, how near the alarm is and when it is raised, and for a while see who raised it.</summary>
public sealed class AlarmSignalSystem : SystemBase
{
    // The ticking quickens with what is left of the search.
    const float TickShare = 0.2f;
    const float FastestTick = 0.14f;

    [Inject] readonly SoundWorld sounds;
    [Inject] readonly LocationsModel locations;
    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<UnitStates.Patrol.SearchEnemy> searches;
    [Inject] readonly ComponentStore<UnitRaisedAlarmComponent> heralds;

    StateProcessor<Suspicion> suspicious;
    Filter shownHeralds;
    float untilTick;
    bool wasRaised;

    public override void OnAwake()
    {
        suspicious = new(World.Filter.With<UnitComponent>().With<UnitStates.Patrol.SearchEnemy>().Without<UnitDeadMarker>().Build(), GrowSuspicious);
        shownHeralds = World.Filter.With<UnitRaisedAlarmComponent>().Build();
        wasRaised = false;
    }

    public override void OnUpdate(float deltaTime)
    {
        suspicious.Process();
        Tick(deltaTime);
        if (!wasRaised && (locations.Current!.AlarmRaised || !shownHeralds.IsEmpty))
        {
            sounds.Play("alarm_raised");
            wasRaised = true;
        }
        // Get gives a reference, so the time is taken from the stored component itself.
        foreach (var unit in shownHeralds)
            if ((heralds.Get(unit).duration -= deltaTime) <= 0)
                heralds.Remove(unit);
    }

    public override void Dispose() => suspicious.Dispose();

    Suspicion GrowSuspicious(Entity unit)
    {
        sounds.Play("suspicion");
        sounds.PlayAt("sentry_wonder", units.Get(unit).position);
        return default;
    }

    void Tick(float deltaTime)
    {
        // The clock runs only while someone searches.
        if (suspicious.Entities.IsEmpty || (untilTick -= deltaTime) > 0)
            return;
        // The search that ends soonest sets the pace: with 5 s left the next tick comes after 1 s,
        // with 0.5 s left after 0.14 s, as the share of 0.1 s is below the floor.
        var left = float.MaxValue;
        foreach (var unit in suspicious.Entities)
            left = MathF.Min(left, searches.Get(unit).durationTimer);
        untilTick = MathF.Max(left * TickShare, FastestTick);
        sounds.Play("search_tick");
    }

    struct Suspicion;
}
