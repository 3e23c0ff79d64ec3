using Game.ECS.Components.Units;
using Game.ECS.Events.Units;

namespace Game.ECS.Systems.Units;

/// <summary>A unit that is hit flinches. A boss shrugs off all but hits in its weak spot.</summary>
public sealed class UnitAnimateOnDamagedSystem : SystemBase
{
    // Under steady fire a flinch that began anew with every hit would be a mere tremble.
    const float FlinchTime = 0.35f;

    [Inject] readonly EventChannel<UnitDamagedEvent> hits;
    [Inject] readonly ComponentStore<UnitBossMarker> bosses;
    [Inject] readonly ComponentStore<Flinch> flinches;
    [Inject] readonly UnitAnimatorSystem animation;

    Filter flinching;

    public override void OnAwake() => flinching = World.Filter.With<Flinch>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in flinching)
            if ((flinches.Get(entity).time -= deltaTime) <= 0)
                flinches.Remove(entity);
        foreach (ref readonly var hit in hits.Current)
        {
            if (hit.IsLethal || !World.IsLive(hit.UnitId) || flinches.Has(hit.UnitId) || (bosses.Has(hit.UnitId) && !hit.IsCritical))
                continue;
            animation.Hit(hit.UnitId);
            flinches.Set(hit.UnitId, new() { time = FlinchTime });
        }
    }

    struct Flinch
    {
        public float time;
    }
}
