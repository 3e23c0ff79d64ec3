/*
 * Answers damage events with an animation and a cry, and deaths with a sound. Each hero has a
 * Composure with the earliest times for the next flinch and the next cry, measured on this
 * system's own clock, so heroes don't hold each other back.
 */
using Engine.Animation;
using Engine.Audio;
using Game.ECS.Components.Heroes;
using Game.ECS.Events.Heroes;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.Heroes;

/// <summary>What is seen and heard of a hero who is hit or falls.</summary>
public sealed class HeroReactionSystem : SystemBase
{
    // Under a burst, a hero flinches several times but cries out once.
    const float FlinchPause = 0.22f;
    /// <summary>
    /// Under hits every 0.1 seconds, a hero flinches at 0 and again at 0.3, but cries out again
    /// only after 1.4.
    /// </summary>
    const float CryPause = 1.4f;

    static readonly int Hit = Animator.Id("Hit");
    static readonly int Cower = Animator.Id("Cower");

    [Inject] readonly EventChannel<HeroDamagedEvent> hits;
    [Inject] readonly EventChannel<HeroDiedEvent> deaths;
    [Inject] readonly ComponentStore<HeroDeadMarker> dead;
    [Inject] readonly ComponentStore<SkinComponent<BodyKey>> bodies;
    [Inject] readonly ComponentStore<Composure> composures;
    [Inject] readonly HeroAnimatorSystem animation;
    [Inject] readonly SoundWorld sounds;

    float time;

    public override void OnAwake() => time = 0;

    public override void OnUpdate(float deltaTime)
    {
        time += deltaTime;
        // Events arrive a frame after the hit, so the hero may be gone or dead by now.
        foreach (ref readonly var hit in hits.Current)
            if (World.IsLive(hit.HeroId) && !dead.Has(hit.HeroId))
                React(hit.HeroId, hit.IsCovered);

        // Plays once, however many heroes fell in the same frame.
        if (!deaths.Current.IsEmpty)
            sounds.Play("hero_down");
    }

    void React(Entity hero, bool isCovered)
    {
        ref var composure = ref composures.Add(hero);
        if (time >= composure.nextFlinch)
        {
            composure.nextFlinch = time + FlinchPause;
            animation.GetAnimator(hero)?.SetTrigger(isCovered ? Cower : Hit);
        }
        // A hit on the cover makes the hero cower in silence, and doesn't use up the pause before
        // the next cry.
        if (!isCovered && time >= composure.nextCry)
        {
            composure.nextCry = time + CryPause;
            sounds.PlayAtHero(World, hero, bodies.Get(hero).skinObject?.Get<HeroBodySkinConfig>()?.hurtSound);
        }
    }

    struct Composure
    {
        /// <summary>
        /// Points on the clock, not durations; a fresh record holds zeros, so the first hit shows
        /// at once.
        /// </summary>
        public float nextFlinch;
        public float nextCry;
    }
}
