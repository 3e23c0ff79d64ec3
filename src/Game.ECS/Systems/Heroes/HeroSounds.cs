using Engine.Audio;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;

namespace Game.ECS.Systems.Heroes;

static class HeroSounds
{
    const float BackgroundPresence = 0.4f;

    /// <summary>Plays a sound where a hero stands. All but the player's own hero are heard behind the others.</summary>
    public static void PlayAtHero(this SoundWorld sounds, World world, Entity hero, string? sound)
    {
        if (sound != null && world.Store<PositionComponent>().TryGet(hero, out var place))
            sounds.PlayAt(sound, place.position + Vector3.UnitY, world.Store<SoundOwnerMuteMarker>().Has(hero) ? BackgroundPresence : 1);
    }
}
