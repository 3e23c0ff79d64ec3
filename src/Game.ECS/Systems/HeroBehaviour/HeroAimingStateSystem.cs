/*
 * Handles heroes in the aiming state, except in frames that TryAutoCast takes over. While a hero
 * wishes to aim, has rounds and is not kept down, the keep delay is filled up; otherwise it runs
 * out, and Duck takes the trigger away and ends the state.
 */
using Engine.Audio;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;
using Game.ECS.Systems.Heroes;

namespace Game.ECS.Systems.HeroBehaviour;

/// <summary>A hero who has fully risen holds the trigger, and ducks a moment after the wish or the last round is gone.</summary>
public sealed class HeroAimingStateSystem : HeroOnGuardStateSystem
{
    const float KeepDelay = 0.1f;

    // Each shot is let go with the button. A hero who ducked every time could not follow it up.
    const float KeepDelayInStealth = 2;

    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroStates.Aiming> aimings;
    [Inject] readonly ComponentStore<AimActivateMarker> wishes;
    [Inject] readonly ComponentStore<AimingMarker> risen;
    [Inject] readonly ComponentStore<HeroAutoCoverKeepMarker> keptDown;
    [Inject] readonly ComponentStore<HeroInStealthMarker> hidden;
    [Inject] readonly ComponentStore<HeroAimOnToggleMarker> withScope;
    [Inject] readonly ComponentStore<HeroAimToggleActiveMarker> scopes;
    [Inject] readonly ComponentStore<WeaponHasAmmoMarker> loaded;
    [Inject] readonly ComponentStore<WeaponTriggerMarker> triggers;
    [Inject] readonly SoundWorld sounds;

    Filter aiming;

    public override void OnAwake() => aiming = World.Filter.With<HeroComponent>().With<HeroStates.Aiming>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var entity in aiming)
            if (!TryAutoCast(ref heroes.Get(entity), deltaTime))
                Aim(entity, deltaTime);
    }

    void Aim(Entity hero, float deltaTime)
    {
        // Set anew in each frame from the risen marker, so a hero who is still on the way up does
        // not fire.
        triggers.Toggle(hero, risen.Has(hero));

        ref var state = ref aimings.Get(hero);
        // Filling the delay while the wish lasts means that it starts at full length when the wish
        // ends: 0.1 seconds, or 2 in stealth. AlwaysAims skips the other conditions.
        if (AlwaysAims || (wishes.Has(hero) && loaded.Has(hero) && !keptDown.Has(hero)))
            state.keepDelay = hidden.Has(hero) ? KeepDelayInStealth : KeepDelay;
        else if ((state.keepDelay -= deltaTime) <= 0 || HasLoweredScope(hero))
            Duck(hero);
    }

    /// <summary>
    /// True for a hero who aims by toggle and has it switched off. It cuts the delay short, but is
    /// asked only after the reasons to keep aiming have failed.
    /// </summary>
    bool HasLoweredScope(Entity hero) => withScope.Has(hero) && !scopes.Has(hero);

    void Duck(Entity hero)
    {
        // Aim may have set the trigger earlier in this same frame, so it must be removed here.
        triggers.Remove(hero);
        heroes.Get(hero).stateMachine.FinishAiming();
        sounds.PlayAtHero(World, hero, "aim_down");
    }
}
