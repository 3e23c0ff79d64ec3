using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.ECS.Components.Units;
using Velmora.Sounds;

namespace Game.ECS.Systems.Locations;

/// <summary>Turns the music to its full intensity against a boss, with a hero in danger, and for the last enemies.
/// In stealth missions only the alarm does so. While a raid boss is down, the music calms.</summary>
public sealed class BattleMusicSystem : SystemBase
{
    const float DangerBelow = 0.5f;
    const float FinaleFrom = 0.6f;

    [Inject] readonly ISoundTrackService music;
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly LocationsModel locations;

    Filter bosses;

    bool IsFinale => locations.Current!.CurrentKillCount >= locations.Current.GlobalSpawnCount * FinaleFrom;

    bool IsSquadInDanger => Array.Exists(heroes.CurrentSessionPlayerTeam, static hero => hero.HealthRatio < DangerBelow);

    public override void OnAwake() => bosses = World.Filter.With<UnitBossMarker>().Without<UnitDeadMarker>().Build();

    public override void OnUpdate(float deltaTime)
    {
        var location = locations.Current!;
        var isHot = location.BeginsUnnoticed ? location.AlarmRaised : !bosses.IsEmpty || !location.IsSpecialOrder && (IsSquadInDanger || IsFinale);
        music.Intensity = isHot ? 1 : 0;
    }

    public override void Dispose() => music.Intensity = 1;
}
