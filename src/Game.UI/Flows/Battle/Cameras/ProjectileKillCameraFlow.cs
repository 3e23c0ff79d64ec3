using Engine.Ecs;
using Engine.Tasks;
using Game.Domain.MainMenu;
using Game.Domain.Units;
using Game.ECS.Systems.Heroes;
using Game.ECS.Systems.Time;

namespace Game.UI.Flows.Battle;

/// <summary>Follows a bullet to the enemy whom it kills, if the kill camera was asked for.</summary>
public readonly record struct ProjectileKillCameraFlow : IFlow;

sealed class ProjectileKillCameraFlowRunner(
    AliveUnitsModel units, MainMenuStateModel mainMenu, HeroKillCameraSystem killCamera, SlowMotionSystem slowMotion)
    : IFlowRunner<ProjectileKillCameraFlow>
{
    const float FlightTimeScale = 0.22f;
    const float LongestSlowFlight = 2;
    const float ImpactTimeScale = 0.65f;
    const float SecondsAtImpact = 1;

    // The camera leaves just when the player's screen comes back.
    const float ResumeDelay = SecondsAtImpact * ImpactTimeScale + UnfocusCameraFlowRunner.FOCUS_DELAY;

    public async Task Execute(FlowContext context, ProjectileKillCameraFlow flow)
    {
        foreach (var unit in units.Values)
            if (unit.KillCamRequested)
                await Follow(context, killCamera.GetProjectileEntity(unit.Guid) ?? Entity.Invalid);
    }

    async Task Follow(FlowContext context, Entity bullet)
    {
        try
        {
            // It may have arrived while another flow ran.
            if (!killCamera.CanStopFollowing(bullet))
                await Show(context, bullet);
        }
        finally
        {
            killCamera.ClearProjectiles();
            killCamera.FinishKillCamera();
            slowMotion.TurnOffSlowMotion(instantly: true);
            context.Execute(new FinishUnitKillCamRequestCommand());
            mainMenu.HudIsVisible = true;
        }
    }

    async Task Show(FlowContext context, Entity bullet)
    {
        mainMenu.HudIsVisible = false;
        slowMotion.TurnOnSlowMotion(FlightTimeScale, LongestSlowFlight, stepOutDuration: 0.01f);
        await context.InitiateFlow(new FocusCameraFlow(bullet, CoreConstants.Prefabs.PROJECTILE_CAMERA_FOCUS, ResumeDelay));
        await Wait.Until(() => killCamera.CanStopFollowing(bullet));

        // Without a duration, because the slow motion of the flight may still run and would refuse a second one with a duration.
        slowMotion.TurnOnSlowMotion(ImpactTimeScale);
        await context.InitiateFlow(new UnfocusCameraFlow(bullet));
        await Wait.RealSeconds(SecondsAtImpact);
    }
}
