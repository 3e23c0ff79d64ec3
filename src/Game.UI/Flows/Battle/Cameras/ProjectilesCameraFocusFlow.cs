using Game.ECS.Systems.Projectiles;

namespace Game.UI.Flows.Battle;

/// <summary>Nothing in this game uses it. Lets cameras go with all projectiles whose rows ask for it.</summary>
public readonly record struct ProjectilesCameraFocusFlow : IFlow;

sealed class ProjectilesCameraFocusFlowRunner(ProjectileCameraFocusSystem projectiles) : IFlowRunner<ProjectilesCameraFocusFlow>
{
    const float ResumeDelay = 0.25f;

    public async Task Execute(FlowContext context, ProjectilesCameraFocusFlow flow)
    {
        foreach (var projectile in projectiles.GetProjectiles())
            await context.InitiateFlow(new FocusCameraFlow(projectile, CoreConstants.Prefabs.PROJECTILE_CAMERA_FOCUS, ResumeDelay));
    }
}
