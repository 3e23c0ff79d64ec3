using Game.Domain.Heroes;
using Game.Domain.Locations;
using Velmora.GameProperties;

namespace Game.UI.Flows.Scenes;

/// Makes the current location and its team ready for a battle.
public readonly record struct InitializeLocationFlow : IFlow;

sealed class InitializeLocationFlowRunner : IFlowRunner<InitializeLocationFlow>
{
    public Task Execute(FlowContext context, InitializeLocationFlow flow)
    {
        context.Execute(new InitializeLocationCommand());
        context.Execute(new InitializeLocationHeroesCommand());
        context.Execute(new SyncGamePropertiesCommand());
        return Task.CompletedTask;
    }
}
