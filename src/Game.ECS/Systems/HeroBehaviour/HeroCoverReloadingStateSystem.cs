/*
 * Runs the reloading state of heroes in cover. The state processor uses InitState and CleanupState
 * for heroes who enter and leave it, and ProcessReload advances the progress until the magazine is
 * filled or the player breaks off. Animator events only drive the sounds, the rocket in the hand
 * and the isOpen flag; the rounds themselves depend on the timer.
 */
using Engine.Audio;
using Game.Domain;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Game.ECS.Components.Weapons;
using Game.ECS.Events.Animations;
using Game.ECS.Events.Weapons;
using Game.ECS.Systems.Effects;
using Game.ECS.Systems.Heroes;

namespace Game.ECS.Systems.HeroBehaviour;

/// <summary>Times a reload. The body's move changes the magazine, and tells when it is out and when it is in.</summary>
public sealed class HeroCoverReloadingStateSystem : SystemBase
{
    const float RocketEffectTime = 0.6f;

    [Inject] readonly EventChannel<AnimatorEvent> moveEvents;
    [Inject] readonly EventChannel<WeaponInstantReloadEvent> instantReloads;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroReloadingStateComponent> reloads;
    [Inject] readonly ComponentStore<WeaponAmmoComponent> magazines;
    [Inject] readonly ComponentStore<InputActivateMarker> pressing;
    [Inject] readonly ComponentStore<HeroAutoAimMarker> autoAiming;
    [Inject] readonly ComponentStore<OwnerHeroComponent> owners;
    [Inject] readonly ComponentStore<HeroSocketsComponent> sockets;
    [Inject] readonly ComponentStore<SkinComponent<WeaponKey>> weaponSkins;
    [Inject] readonly ComponentStore<WeaponReloadVisualComponent> visuals;
    [Inject] readonly HeroAnimatorSystem animation;
    [Inject] readonly TimedEffectsSystem effects;
    [Inject] readonly SoundWorld sounds;

    StateProcessor<HeroReloadingStateComponent> reloading;

    public override void OnAwake() => reloading = new(
        World.Filter.With<HeroComponent>().With<WeaponAmmoComponent>().With<HeroStates.Cover.Reloading>().Build(),
        InitState, CleanupState);

    public override void OnUpdate(float deltaTime)
    {
        // Comes before the events, because Accompany ignores heroes who do not have their state
        // component yet.
        reloading.Process();
        foreach (ref readonly var moment in moveEvents.Current)
            Accompany(owners.Get(moment.AnimatorEntity).entity, moment.AnimationKey);
        // An instant reload skips the reloading state, so only the closing sound is played.
        // WeaponId holds the hero here, as HeroCoverIdleStateSystem makes the event with the
        // hero's entity.
        foreach (ref readonly var luck in instantReloads.Current)
            Rechamber(luck.WeaponId);
        foreach (var hero in reloading.Entities)
            ProcessReload(hero, deltaTime);
    }

    public override void Dispose() => reloading.Dispose();

    HeroReloadingStateComponent InitState(Entity hero)
    {
        animation.PlayReload(hero);
        // Hero and model are kept in the component because CleanupState is given nothing else.
        return new() { hero = hero, model = heroes.Get(hero).model };
    }

    // An interrupted reload needs its closing sound too.
    void CleanupState(HeroReloadingStateComponent reload)
    {
        if (reload.isOpen)
            Rechamber(reload.hero);
        // The model still holds the last progress when the state ends, whether the reload was
        // finished or broken off.
        reload.model.ReloadProgress = 0;
    }

    void Accompany(Entity hero, string moment)
    {
        // Animator events also come from heroes who are not reloading and for other moments; both
        // are passed over.
        if (!reloads.Has(hero) || moment is not (CoreConstants.AnimationKeys.ON_EJECT or CoreConstants.AnimationKeys.ON_RECHAMBER))
            return;
        // This is an assignment, not a comparison: isOpen becomes true on eject and false on
        // rechamber, and the same value picks the branch.
        if (reloads.Get(hero).isOpen = moment == CoreConstants.AnimationKeys.ON_EJECT)
            Eject(hero);
        else
            Rechamber(hero);
    }

    void Eject(Entity hero)
    {
        sounds.PlayAtHero(World, hero, VisualOf(hero).ejectSoundEvent);
        // Only weapons of type RL show a rocket, and only if there is a left hand socket. With the
        // hand as its parent, the rocket moves along with it.
        if (heroes.Get(hero).model.WeaponType == WeaponType.RL && sockets.Get(hero).leftHandSocket is { } hand)
            effects.Spawn(hand.Position, hand.Rotation, CoreConstants.Prefabs.LOAD_ROCKET, RocketEffectTime, parent: hand);
    }

    void Rechamber(Entity hero) => sounds.PlayAtHero(World, hero, VisualOf(hero).rechamberSoundEvent);

    /// <summary>
    /// The sounds belong to the entity of the weapon skin, not to the hero.
    /// </summary>
    WeaponReloadVisualComponent VisualOf(Entity hero) => visuals.Get(weaponSkins.Get(hero).skinEntity);

    void ProcessReload(Entity entity, float deltaTime)
    {
        ref var hero = ref heroes.Get(entity);
        ref var ammo = ref magazines.Get(entity);
        // Progress is a share, not seconds. With a ReloadTime of 2, a frame of 0.1 seconds adds
        // 0.05, and the reload is done at 1.
        hero.reloading += deltaTime / hero.model.ReloadTime;
        hero.model.ReloadProgress = hero.reloading;

        // The player may prefer to go on with the rounds that are left.
        if (pressing.Has(entity) && !autoAiming.Has(entity) && ammo.currentAmmo > 0)
            hero.stateMachine.FinishReloading();
        else if (hero.reloading >= 1 || ammo.currentAmmo == ammo.maxAmmo)
        {
            // A magazine that is full already also ends up here, without waiting for the time.
            ammo.currentAmmo = ammo.maxAmmo;
            hero.reloading = 0;
            hero.stateMachine.FinishReloading();
        }
    }

    struct HeroReloadingStateComponent
    {
        public Entity hero;
        public HeroModel model;

        /// <summary>The magazine is out of the weapon.</summary>
        public bool isOpen;
    }
}
