using Game.Domain.Locations;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Units;

namespace Game.ECS.Systems.UnitBehaviour;

/// <summary>Has the boss of a special order get up a moment after each fall, until the time is over.</summary>
public sealed class UnitSpecialOrderReviveSystem : SystemBase
{
    [Inject] readonly RequestChannel<UnitReviveRequest> reviveRequests;
    [Inject] readonly ComponentStore<UnitDeadMarker> deadUnits;
    [Inject] readonly LocationsModel locations;

    Filter fallenBosses;

    public override void OnAwake() => fallenBosses = World.Filter.With<UnitComponent>().With<UnitIsRaidBossMarker>().With<UnitDeadMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        if (locations.Current is not { IsSpecialOrder: true, IsOver: false })
            return;
        foreach (var boss in fallenBosses)
            if (deadUnits.Get(boss).reviveDelay <= 0)
                reviveRequests.Publish(new UnitReviveRequest(boss, HealthPercent: 1));
    }
}
