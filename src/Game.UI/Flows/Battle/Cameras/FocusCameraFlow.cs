using Engine.Ecs;
using Engine.Tasks;
using Game.ECS.Systems.Camera;

namespace Game.UI.Flows.Battle;

/// <summary>Lets a camera go with something. The delay counts the seconds for which it stays when it is told to let go.</summary>
public readonly record struct FocusCameraFlow(Entity TargetId, string CameraPrefab, float ResumeDelay) : IFlow;

sealed class FocusCameraFlowRunner(FocusCameraSystem focusCamera) : IFlowRunner<FocusCameraFlow>
{
    const float FOCUS_DELAY = 0.05f;

    public async Task Execute(FlowContext context, FocusCameraFlow flow)
    {
        if (focusCamera.Focus(flow.TargetId, flow.CameraPrefab, flow.ResumeDelay))
            await Wait.Seconds(FOCUS_DELAY);
    }
}
