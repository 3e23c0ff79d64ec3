using Game.Domain.Heroes;

namespace Game.UI.Flows.Battle;

/// <summary>Gives the player another hero after the fall of their own, once they have seen it. The last hero stays selected.</summary>
public readonly record struct UnselectDeadHeroFlow : IFlow;

sealed class UnselectDeadHeroFlowRunner(HeroesModel heroes) : IFlowRunner<UnselectDeadHeroFlow>
{
    public Task Execute(FlowContext context, UnselectDeadHeroFlow flow) =>
        heroes.Selected is { IsDead: true, AllowDeathTransition: true }
        && Array.Find(heroes.CurrentSessionPlayerTeam, static hero => !hero.IsDead) is { } replacement
            ? context.InitiateFlow(new SelectHeroFlow(replacement.Guid))
            : Task.CompletedTask;
}
