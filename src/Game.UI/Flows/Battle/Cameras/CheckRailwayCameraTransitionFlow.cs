using Game.ECS.Systems.Camera;

namespace Game.UI.Flows.Battle;

/// <summary>Has the camera on rails go with a hero who has set out for the next zone.</summary>
public readonly record struct CheckRailwayCameraTransitionFlow : IFlow;

sealed class CheckRailwayCameraTransitionFlowRunner(RailwayCameraSystem railway) : IFlowRunner<CheckRailwayCameraTransitionFlow>
{
    public Task Execute(FlowContext context, CheckRailwayCameraTransitionFlow flow) => railway.TryGetRailwayTarget(out var marker)
        ? context.InitiateFlow(new RailwayCameraFocusFlow(marker.targetEntityId, marker.thresholdExitValue, marker.nextTargetPointNumber))
        : Task.CompletedTask;
}
