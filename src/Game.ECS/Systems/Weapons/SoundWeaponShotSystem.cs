/*
 * Each update plays the frame's rounds, then the empty click of the selected hero, then starts or
 * stops the wind-up sounds. Rounds and clicks come from events and are played once. Winding up is
 * a lasting state, kept in the weapon skin's component, and its source is touched when that state
 * changes.
 */
using Engine.Audio;
using Game.Domain.Definitions;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;
using Game.ECS.Events.Weapons;

namespace Game.ECS.Systems.Weapons;

/// <summary>Plays the sounds of weapons. The played hero's is louder, and only that one is heard winding up and running dry.</summary>
public sealed class SoundWeaponShotSystem : SystemBase
{
    const float PresenceOfFriends = 0.4f;
    const string EmptySound = "empty_click";

    [Inject] readonly SoundWorld sounds;
    [Inject] readonly EventChannel<WeaponRoundEvent> rounds;
    [Inject] readonly EventChannel<WeaponOutOfAmmoEvent> outOfAmmo;
    [Inject] readonly ComponentStore<SoundWeaponComponent> voices;
    [Inject] readonly ComponentStore<SoundOwnerMuteMarker> friends;
    [Inject] readonly ComponentStore<HeroSelectedMarker> selected;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<WeaponShootContinuousMarker> continuous;
    [Inject] readonly ComponentStore<SkinComponent<WeaponKey>> skins;
    [Inject] readonly ComponentStore<WeaponWindUpComponent> windUps;

    Filter heroes;

    public override void OnAwake() => heroes = World.Filter.With<WeaponComponent>().With<SkinComponent<WeaponKey>>().Build();

    public override void OnUpdate(float deltaTime)
    {
        // Of two equal sounds in a frame only the first is heard.
        PlayRounds(ofFriends: false);
        PlayRounds(ofFriends: true);

        foreach (ref readonly var empty in outOfAmmo.Current)
            if (selected.Has(empty.WeaponId) && voices.TryGet(empty.WeaponId, out var voice))
                sounds.PlayAt(EmptySound, voice.shotRoot.Position);

        foreach (var hero in heroes)
            WindUp(hero);
    }

    void PlayRounds(bool ofFriends)
    {
        // Both passes read the same events, and the mute marker sorts each round into one of them,
        // so none is played twice.
        foreach (ref readonly var round in rounds.Current)
            if (friends.Has(round.WeaponEntityId) == ofFriends && voices.TryGet(round.WeaponEntityId, out var voice))
                sounds.PlayAt(voice.shotEvent, voice.shotRoot.Position, ofFriends ? PresenceOfFriends : 1);
    }

    void WindUp(Entity hero)
    {
        // The wind-up belongs to the skin's entity, not to the hero; a skin without one has no
        // such sound.
        var skin = skins.Get(hero).skinEntity;
        if (!windUps.Has(skin))
            return;
        ref var windUp = ref windUps.Get(skin);
        ref readonly var weapon = ref weapons.Get(hero);
        // A charged weapon starts to sound shortly before full charge: with a lead of 0.5 and a
        // charge speed of 0.8, above 1 - 0.4 = 0.6. A long lead would push the limit below zero,
        // and MathF.Max stops it there, so a weapon with no charge stays quiet.
        var isWinding = selected.Has(hero) && (weapon.model.ShootType == ShootType.Charge
            ? weapon.charge > MathF.Max(0, 1 - windUp.lead * weapon.model.ChargeSpeed)
            : continuous.Has(hero));
        // Without this check the source would be told to play or stop in every update. A hero who
        // is no longer selected also passes through here once, and the sound stops.
        if (isWinding == windUp.isWinding)
            return;
        windUp.isWinding = isWinding;
        if (isWinding)
            windUp.source.Play();
        else
            windUp.source.Stop();
    }
}
