/*
 * Turns each heal request into one amount, credits it to the healer and applies it by command,
 * with an optional effect and sound. Other systems heal by publishing to this channel, as
 * HeroHealingDamageSystem does.
 */
using Engine.Audio;
using Game.Domain;
using Game.Domain.Heroes;
using Game.ECS.Components.Heroes;
using Game.ECS.Requests.Heroes;
using Game.ECS.Systems.Effects;

namespace Game.ECS.Systems.Heroes;

/// <summary>Heals the living. A fallen hero who got health would lie there for good, and the squad could never lose.</summary>
public sealed class HeroHealSystem : SystemBase
{
    const float EffectTime = 1.5f;

    [Inject] readonly RequestChannel<HeroHealRequest> heals;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroDeadMarker> dead;
    [Inject] readonly TimedEffectsSystem effects;
    [Inject] readonly SoundWorld sounds;

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in heals.Consume())
            Heal(request);
    }

    void Heal(in HeroHealRequest request)
    {
        if (heroes.Get(request.HeroId).model is not { } patient || dead.Has(request.HeroId))
            return;

        // Both parts add up: with 200 MaxHealth, an AmountPercent of 0.1 and an Amount of 5 give
        // 25.
        var amount = patient.MaxHealth * request.AmountPercent + request.Amount;
        // Credit is for the amount asked, even if the patient lacks less health than that. Healing
        // without a hero as its source still works.
        if (heroes.Get(request.HealerId).model is { } healer)
            healer.TotalHeal += amount;
        World.Execute(new ApplyHealToHeroCommand(patient.Guid, amount));

        if (!request.WithEffect)
            return;
        effects.SpawnAtTargetBody(CoreConstants.Prefabs.HEAL_EFFECT, request.HeroId, EffectTime);
        sounds.PlayAtHero(World, request.HeroId, "heal");
    }
}
