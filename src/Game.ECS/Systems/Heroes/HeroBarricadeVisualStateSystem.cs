/*
 * Turns hits and the model's barricade values into visuals, sounds and a shake. Each update first
 * lets new hits start a shake, then for every barricade compares the wanted damage state and
 * shields with those shown and acts only on a difference. Shake comes last, so a shake begun by a
 * hit or a new damage state is visible in the same frame.
 */
using Engine.Audio;
using Game.Domain.Heroes;
using Game.ECS.Components.Heroes;
using Game.ECS.Events.Heroes;

namespace Game.ECS.Systems.Heroes;

/// <summary>Barricades shake under fire, crumble step by step, and show what shields them.</summary>
public sealed class HeroBarricadeVisualStateSystem : SystemBase
{
    const float ShakeTime = 0.25f;
    const float ShakeGrowth = 0.1f;
    const float ShakeDegrees = 4;

    [Inject] readonly EventChannel<HeroDamagedEvent> hits;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroBarricadeComponent> barricades;
    [Inject] readonly SoundWorld sounds;

    Filter owners;

    public override void OnAwake() => owners = World.Filter.With<HeroComponent>().With<HeroBarricadeComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        // A hit that comes before the delay has run out starts no new shake, so steady fire can't
        // keep resetting the swing to its beginning.
        foreach (ref readonly var hit in hits.Current)
            if (barricades.Has(hit.HeroId) && barricades.Get(hit.HeroId).damageEffectDelay < 0)
                StartShake(ref barricades.Get(hit.HeroId));

        foreach (var hero in owners)
        {
            ref var barricade = ref barricades.Get(hero);
            var model = heroes.Get(hero).model;
            barricade.damageEffectDelay -= deltaTime;
            ShowDamage(hero, ref barricade, model);
            ShowShields(hero, barricade, model);
            Shake(ref barricade, deltaTime);
        }
    }

    static void StartShake(ref HeroBarricadeComponent barricade)
    {
        // A random pause before the next hit may shake the barricade, so that shaking under steady
        // fire isn't regular.
        barricade.damageEffectDelay = RandomUtils.Range(0.1f, 0.3f);
        barricade.shakeTime = ShakeTime;
        barricade.shakeAngle = float.DegreesToRadians(RandomUtils.Range(-ShakeDegrees, ShakeDegrees));
    }

    void ShowDamage(Entity hero, ref HeroBarricadeComponent barricade, HeroModel model)
    {
        // A barricade without maximum health counts as ratio 0, which also avoids dividing by
        // zero.
        var ratio = model.BarricadeMaxHealth > 0 ? (model.BarricadeCurrentHealth / model.BarricadeMaxHealth).ToFloatUnsafe() : 0;
        var state = 0;
        // Expects the states from whole to broken, with falling minRatio. With 0.6, 0.3 and 0, a
        // ratio of 0.4 fails the first and stops at index 1. The last state is taken without a
        // test, so the index stays in range.
        while (state < barricade.states.Length - 1 && ratio < barricade.states[state].minRatio)
            state++;
        if (state == barricade.shownState)
            return;

        var former = barricade.states[barricade.shownState];
        former.visualRoot.Active = false;
        barricade.states[state].visualRoot.Active = true;
        // Only a step toward ruin bursts and sounds. A repair just swaps the visuals and shakes.
        if (state > barricade.shownState)
        {
            former.particleSystem.Play();
            sounds.PlayAtHero(World, hero, model.IsBarricadeDestroyed ? "barricade_break" : "barricade_crack");
        }
        barricade.shownState = state;
        StartShake(ref barricade);
    }

    void ShowShields(Entity hero, in HeroBarricadeComponent barricade, HeroModel model)
    {
        // Resistance hides the force field's shield, so at most one of the two is up.
        var isInvincible = model.BarricadeResist > 0;
        ShowShield(hero, barricade, barricade.shieldVisual, model.CurrentForceField > 0 && !isInvincible);
        ShowShield(hero, barricade, barricade.invincibleVisual, isInvincible);
    }

    void ShowShield(Entity hero, in HeroBarricadeComponent barricade, SceneObject shield, bool isUp)
    {
        // Effects and sounds belong to the change, so they mustn't play while the shield merely
        // stays up or down.
        if (shield.Active == isUp)
            return;
        shield.Active = isUp;
        (isUp ? barricade.shieldAppearEffect : barricade.shieldDestroyEffect).Play();
        sounds.PlayAtHero(World, hero, isUp ? "shield_up" : "shield_break");
    }

    // One swing out and a smaller one back.
    static void Shake(ref HeroBarricadeComponent barricade, float deltaTime)
    {
        if (barricade.shakeTime <= 0)
            return;
        barricade.shakeTime = MathF.Max(0, barricade.shakeTime - deltaTime);
        var left = barricade.shakeTime / ShakeTime;
        // A quarter of the way through, the swing is 0.75, and at three quarters it is -0.25. It
        // ends at 0, which brings scale and rotation back to rest.
        var swing = MathF.Sin((1 - left) * MathF.Tau) * left;
        barricade.root.LocalScale = new Vector3(1 + ShakeGrowth * swing);
        barricade.root.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, barricade.shakeAngle * swing);
    }
}
