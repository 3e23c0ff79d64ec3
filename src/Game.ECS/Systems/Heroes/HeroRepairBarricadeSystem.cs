/*
 * Restores barricades on request, with an effect and a sound each time, and announces those that
 * stand again after having been destroyed. HeroDamageSystem reads the same IsBarricadeDestroyed,
 * so a raised barricade can take hits again.
 */
using Engine.Audio;
using Game.Domain;
using Game.Domain.Heroes;
using Game.ECS.Components.Heroes;
using Game.ECS.Events.Heroes;
using Game.ECS.Requests.Heroes;
using Game.ECS.Systems.Effects;

namespace Game.ECS.Systems.Heroes;

public sealed class HeroRepairBarricadeSystem : SystemBase
{
    const float EffectTime = 2;

    [Inject] readonly RequestChannel<HeroRepairBarricadeRequest> repairs;
    [Inject] readonly EventChannel<BarricadeRepairedEvent> repaired;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroBarricadeComponent> barricades;
    [Inject] readonly TimedEffectsSystem effects;
    [Inject] readonly SoundWorld sounds;

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in repairs.Consume())
            Repair(request);
    }

    void Repair(in HeroRepairBarricadeRequest request)
    {
        // Both a hero model and a barricade are needed; otherwise nothing is repaired, shown or
        // heard.
        if (heroes.Get(request.HeroId).model is not { } owner || !barricades.TryGet(request.HeroId, out var barricade))
            return;

        // Must be read before the command, which may change it.
        var wasDestroyed = owner.IsBarricadeDestroyed;
        // The request holds a share of the maximum: 0.25 of 400 repairs 100.
        World.Execute(new ApplyRepairToHeroCommand(owner.Guid, request.RepairAmountPercent * owner.BarricadeMaxHealth));
        effects.Spawn(barricade.root.Position, barricade.root.Rotation, CoreConstants.Prefabs.REPAIR_EFFECT, EffectTime);
        sounds.PlayAtHero(World, request.HeroId, "barricade_repair");
        // Mending a barricade that was still standing raises no event.
        if (wasDestroyed && !owner.IsBarricadeDestroyed)
            repaired.NextFrame(new BarricadeRepairedEvent(request.HeroId));
    }
}
