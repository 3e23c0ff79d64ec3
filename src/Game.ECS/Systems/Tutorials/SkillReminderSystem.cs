/*
 * Decides in OnAwake whether this battle may need a reminder. OnUpdate then adds up the time in
 * which the player could have cast but did not. Either a player cast or the reminder itself clears
 * isNeeded, which stays false until OnAwake runs again.
 */
using Game.Domain;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.Tutorials;
using Game.ECS.Components.Camera;
using Game.ECS.Components.Units;
using Game.ECS.Events;
using Game.ECS.Events.Abilities;
using Velmora.GameProperties;
using static Game.Domain.CoreConstants.AlertNotifications;

namespace Game.ECS.Systems.Tutorials;

/// Tells a newcomer once a battle that a skill waits for him, if he leaves it alone for long.
public sealed class SkillReminderSystem : SystemBase
{
    const int LastMission = 15;
    const float Patience = 15;

    [Inject] readonly LocationsModel locations;
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly TutorialsModel tutorials;
    [Inject] readonly GamePropertiesModel properties;
    [Inject] readonly EventChannel<AbilityCastEvent> casts;
    [Inject] readonly EventChannel<AlertNotificationEvent> alerts;

    Filter enemies;
    /// <summary>
    /// Grows only in frames in which CanCast holds and isn't reset in between: 10 seconds before a
    /// hero dies and 5 after another is charged make the 15.
    /// </summary>
    float waited;
    bool isNeeded;

    public override void OnAwake()
    {
        enemies = World.Filter.LivingOpponent().With<UnitVisibleMarker>().Build();
        waited = 0;
        isNeeded = tutorials.UseAbility.IsCompleted && locations.Current is { HubTab: null, BeginsUnnoticed: false, LevelNumber: <= LastMission };
    }

    public override void OnUpdate(float deltaTime)
    {
        if (!isNeeded)
            return;
        // Checked before the timer, so a cast in the very frame in which patience runs out still
        // prevents the alert.
        if (casts.HasPlayerCast())
            isNeeded = false;
        else if (CanCast() && (waited += deltaTime) >= Patience)
        {
            isNeeded = false;
            alerts.NextFrame(new AlertNotificationEvent(AlertTypes.GENERIC, TUTOR_USE_ABILITY, WithMove: true));
        }
    }

    bool CanCast() =>
        !enemies.IsEmpty && !properties.Get(GameProperties.Booleans.PlayerAutoCast)
        && Array.Exists(heroes.CurrentSessionPlayerTeam, static hero => hero is { IsDead: false, IsAbilityCharged: true });
}
