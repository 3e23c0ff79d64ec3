using Game.Domain;
using Game.Domain.Heroes;
using Game.Domain.Tutorials;
using Game.ECS.Components.Camera;
using Game.ECS.Components.Units;
using Game.ECS.Events;
using Game.ECS.Events.Abilities;
using Velmora.GameProperties;

namespace Game.ECS.Systems.Tutorials;

/// <summary>Gives John his first skill when the squad knows how to take cover, and holds the battle back until the player uses it.</summary>
public sealed class TutorialUseAbilityCheckSystem : SystemBase
{
    const float DelayAfterCover = 5;
    const float TimeScale = 0.1f;
    const float StepInDuration = 0.5f;

    // Long enough for any player. The slow motion ends earlier whenever the skill can't be used.
    const float Duration = 1000;

    [Inject] readonly GamePropertiesModel properties;
    [Inject] readonly TutorialsModel tutorials;
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly TutorialAlertNotificationSystem lessons;
    [Inject] readonly EventChannel<AbilityCastEvent> casts;
    [Inject] readonly EventChannel<AlertNotificationHideRequestedEvent> alertHides;

    Filter targets;
    float delay;
    bool energyRestored;
    bool isAsking;

    public override void OnAwake()
    {
        targets = World.Filter.LivingOpponent().With<UnitVisibleMarker>().Build();
        (delay, energyRestored, isAsking) = (DelayAfterCover, false, false);
        tutorials.UseAbility.IsVisibleInGameplay = false;
    }

    public override void OnUpdate(float deltaTime)
    {
        var lesson = tutorials.UseAbility;
        if (!lesson.IsActive)
            return;
        if (casts.HasPlayerCast())
            lessons.Finish(lesson);
        else if (tutorials.TakeCoverTip.IsCompleted && (delay -= deltaTime) <= 0)
            Ask(lesson, CanCast());
    }

    // The lesson asks only for what the player can do: John may fall meanwhile, or his last target. A squad that casts by itself needs no lesson.
    bool CanCast()
    {
        if (properties.Get(GameProperties.Booleans.PlayerAutoCast))
            return false;
        if (targets.IsEmpty || heroes.GetByKey(CoreConstants.Heroes.John) is not { InSessionTeam: true, IsDead: false } john)
            return false;
        if (!energyRestored)
            World.Execute(new GainEnergyHeroCommand(john.Guid, 1));
        energyRestored = true;
        return john.IsAbilityCharged;
    }

    void Ask(TutorialModel lesson, bool isPossible)
    {
        if (isPossible == isAsking)
            return;
        lesson.IsVisibleInGameplay = isAsking = isPossible;
        if (!isPossible)
        {
            lessons.CallOff(lesson);
            return;
        }
        lessons.SlowDown(lesson, TimeScale, Duration, StepInDuration);
        alertHides.NextFrame(new(CoreConstants.AlertNotifications.CHARACTERS_TOOK_COVER));
    }
}
