using Engine.Ecs;
using Engine.Tasks;
using Game.ECS.Systems.Camera;

namespace Game.UI.Flows.Battle;

/// <summary>The camera lets go of something and looks on from where it is.</summary>
public readonly record struct UnfocusCameraFlow(Entity TargetId) : IFlow;

sealed class UnfocusCameraFlowRunner(World world, FocusCameraSystem focusCamera) : IFlowRunner<UnfocusCameraFlow>
{
    public const float FOCUS_DELAY = 0.1f;

    public async Task Execute(FlowContext context, UnfocusCameraFlow flow)
    {
        if (!world.IsLive(flow.TargetId))
            return;
        focusCamera.Unfocus(flow.TargetId);
        await Wait.Seconds(FOCUS_DELAY);
    }
}
