using Game.Domain.Locations;

namespace Game.UI.Flows.Battle;

/// <summary>Ends a puzzle when its targets are down, a civilian is, or the countdown is over.</summary>
public readonly record struct CheckGameOverStealthPuzzleFlow : IFlow;

sealed class CheckGameOverStealthPuzzleFlowRunner : GameOverCheckFlowRunner<CheckGameOverStealthPuzzleFlow>
{
    protected override bool ProtectsHeroes => false;

    protected override bool IsWon(LocationModel location) =>
        !units.IsCivilianDead && units.Any(isCivilian: false, isDead: true) && !units.Any(isCivilian: false, isDead: false);

    protected override bool IsLost(LocationModel location) => units.IsCivilianDead || location.StealthPuzzleTimer <= 0;
}
