/*
 * Takes a hero through the Victory state in two steps: effectDelay runs out and the cheer and its
 * effect start, then duration runs out and VictoryDone is called. Both times and the flag are kept
 * in the hero's Victory component.
 */
using Game.Domain;
using Game.ECS.Components.MapHeroes;
using Game.ECS.Systems.Effects;
using Game.ECS.Systems.MapHeroes;

namespace Game.ECS.Systems.MapHeroBehaviour;

/// <summary>The hero cheers, and goes on.</summary>
public sealed class MapHeroVictoryStateSystem : SystemBase
{
    const float EffectTime = 3;

    [Inject] readonly ComponentStore<MapHeroComponent> heroes;
    [Inject] readonly ComponentStore<MapHeroStates.Victory> victories;
    [Inject] readonly MapHeroAnimatorSystem bodies;
    [Inject] readonly TimedEffectsSystem effects;

    Filter cheering;

    public override void OnAwake() => cheering = World.Filter.With<MapHeroComponent>().With<MapHeroStates.Victory>().Build();

    public override void OnUpdate(float deltaTime)
    {
        foreach (var hero in cheering)
            Cheer(hero, ref victories.Get(hero), deltaTime);
    }

    void Cheer(Entity hero, ref MapHeroStates.Victory victory, float deltaTime)
    {
        victory.effectDelay -= deltaTime;
        if (victory.effectDelay > 0)
            return;
        // effectDelay stays at or below zero from now on, so each further update gets here, and
        // the flag keeps the effect from starting again.
        if (!victory.effectPlayed)
        {
            victory.effectPlayed = true;
            bodies.Victory(hero);
            effects.Spawn(heroes.Get(hero).position, Quaternion.Identity, CoreConstants.Prefabs.VICTORY_EFFECT, EffectTime);
        }
        // Runs only after effectDelay is over, so the two add up: a delay of 1 and a duration of 2
        // make about 3 seconds.
        victory.duration -= deltaTime;
        if (victory.duration <= 0)
            heroes.Get(hero).stateMachine.VictoryDone();
    }
}
