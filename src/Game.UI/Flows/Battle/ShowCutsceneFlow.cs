namespace Game.UI.Flows.Battle;

/// <summary>Plays a scene that an ability asked for. No scene exists yet, so there is nothing to wait for.</summary>
public readonly record struct ShowCutsceneFlow(string CutscenePrefab) : IFlow;

sealed class ShowCutsceneFlowRunner : IFlowRunner<ShowCutsceneFlow>
{
    public Task Execute(FlowContext context, ShowCutsceneFlow flow) => Task.CompletedTask;
}
