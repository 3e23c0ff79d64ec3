using Engine.Ecs;
using Game.Domain.Locations;
using Game.ECS.Components.Units;

namespace Game.UI.Flows.Battle;

/// Ends a puzzle when its targets are down, a civilian is, or the countdown is over.
public readonly record struct CheckGameOverStealthPuzzleFlow : IFlow;

sealed class CheckGameOverStealthPuzzleFlowRunner : GameOverCheckFlowRunner<CheckGameOverStealthPuzzleFlow>
{
    const float SecondsAtEscape = 1.2f;

    [Inject] readonly World world;

    protected override float SecondsBeforeResult => units.IsCivilianDead ? base.SecondsBeforeResult : SecondsAtEscape;

    protected override bool ProtectsHeroes => false;

    protected override bool IsWon(LocationModel location) =>
        !units.IsCivilianDead && units.Any(isCivilian: false, isDead: true) && !units.Any(isCivilian: false, isDead: false);

    protected override bool IsLost(LocationModel location) => units.IsCivilianDead || location.StealthPuzzleTimer <= 0;

    // A camera has already gone with the bullet that hit the wrong one. When the time is over, somebody gets away.
    protected override async Task ShowWhy(FlowContext context)
    {
        if (units.IsCivilianDead)
            return;
        mainMenu.HudIsVisible = false;
        foreach (var escaping in world.Filter.LivingOpponent().Build())
        {
            await context.InitiateFlow(new FocusCameraFlow(escaping, CoreConstants.Prefabs.CAMERA_FOCUS, SecondsAtEscape));
            return;
        }
    }
}
