/*
 * Carries out requests for force fields on living heroes and adds the amount to the giver's total.
 */
using Game.Domain.Heroes;
using Game.ECS.Components.Heroes;
using Game.ECS.Requests.Heroes;

namespace Game.ECS.Systems.Heroes;

public sealed class HeroForceFieldSystem : SystemBase
{
    [Inject] readonly RequestChannel<HeroForceFieldApplyRequest> grants;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroDeadMarker> dead;

    public override void OnUpdate(float deltaTime)
    {
        foreach (ref readonly var request in grants.Consume())
            Grant(request);
    }

    void Grant(in HeroForceFieldApplyRequest request)
    {
        // Requests for the dead, or for an entity without a hero model, are dropped and earn the
        // giver nothing.
        if (heroes.Get(request.HeroEntityId).model is not { } receiver || dead.Has(request.HeroEntityId))
            return;

        World.Execute(new ApplyHeroForceFieldCommand(receiver.Guid, request.Amount));
        // A source without a hero model still grants the field; only the total is skipped.
        if (heroes.Get(request.SourceEntityId).model is { } giver)
            giver.TotalForceField += request.Amount;
    }
}
