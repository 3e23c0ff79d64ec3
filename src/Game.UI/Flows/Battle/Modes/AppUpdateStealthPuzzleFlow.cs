/*
 * Awaits the kill camera before the check for the end, so the check starts only once the camera
 * flow has run out.
 */
namespace Game.UI.Flows.Battle;

/// <summary>What a sniper puzzle needs in every update.</summary>
public readonly record struct AppUpdateStealthPuzzleFlow : IFlow;

sealed class AppUpdateStealthPuzzleFlowRunner : BattleUpdateFlowRunner<AppUpdateStealthPuzzleFlow>
{
    protected override async Task UpdateMode(FlowContext context)
    {
        await context.InitiateFlow(new ProjectileKillCameraFlow());
        await context.InitiateFlow(new CheckGameOverStealthPuzzleFlow());
    }
}
