/*
 * Brings fallen heroes back on request, undoing the dead marker and state that HeroDamageSystem
 * sets when a hero is killed.
 */
using Engine.Audio;
using Game.Domain.Heroes;
using Game.ECS.Components.Heroes;
using Game.ECS.Requests.Heroes;

namespace Game.ECS.Systems.Heroes;

public sealed class HeroReviveSystem : SystemBase
{
    [Inject] readonly RequestChannel<HeroReviveRequest> revivals;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroDeadMarker> dead;
    [Inject] readonly SoundWorld sounds;

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in revivals.Consume())
            Revive(request);
    }

    void Revive(in HeroReviveRequest request)
    {
        // Requests for the living are ignored, so a second one for the same hero does nothing.
        if (!dead.Has(request.HeroId))
            return;

        ref var hero = ref heroes.Get(request.HeroId);
        // Without this, damage, healing and regeneration would go on passing the hero over.
        dead.Remove(request.HeroId);
        World.Execute(new ReviveHeroCommand(hero.Guid, request.HealthPercent));
        hero.stateMachine.Revive();
        sounds.Play("revive");
    }
}
