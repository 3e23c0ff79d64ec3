/*
 * Awaits three flows in turn, so the check for the end starts only when the kill camera has
 * finished, and the railway camera only after that check.
 */
namespace Game.UI.Flows.Battle;

/// <summary>What a stealth mission needs in every update.</summary>
public readonly record struct AppUpdateStealthMissionFlow : IFlow;

sealed class AppUpdateStealthMissionFlowRunner : BattleUpdateFlowRunner<AppUpdateStealthMissionFlow>
{
    protected override async Task UpdateMode(FlowContext context)
    {
        await context.InitiateFlow(new ProjectileKillCameraFlow());
        await context.InitiateFlow(new CheckGameOverStealthMissionFlow());
        await context.InitiateFlow(new CheckRailwayCameraTransitionFlow());
    }
}
