namespace Game.UI.Flows.Battle;

/// <summary>Nothing in this game uses it. For a scene that an ability asks for. There are no such scenes, so it ends at once.</summary>
public readonly record struct ShowCutsceneFlow(string CutscenePrefab) : IFlow;

sealed class ShowCutsceneFlowRunner : IFlowRunner<ShowCutsceneFlow>
{
    public Task Execute(FlowContext context, ShowCutsceneFlow flow) => Task.CompletedTask;
}
