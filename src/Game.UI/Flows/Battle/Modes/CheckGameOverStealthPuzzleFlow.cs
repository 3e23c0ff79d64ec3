using Game.Domain.Locations;

namespace Game.UI.Flows.Battle;

/// Ends a puzzle when its targets are down, a civilian is, or the countdown is over.
public readonly record struct CheckGameOverStealthPuzzleFlow : IFlow;

sealed class CheckGameOverStealthPuzzleFlowRunner : GameOverCheckFlowRunner<CheckGameOverStealthPuzzleFlow>
{
    protected override bool ProtectsHeroes => false;

    bool IsCivilianDead => Any(isCivilian: true, isDead: true);

    protected override bool IsWon(LocationModel location) => !IsCivilianDead && Any(isCivilian: false, isDead: true) && !Any(isCivilian: false, isDead: false);

    protected override bool IsLost(LocationModel location) => IsCivilianDead || location.StealthPuzzleTimer <= 0;

    // Those who have been taken away still count.
    bool Any(bool isCivilian, bool isDead) => units.TryFind((isCivilian, isDead), static (wanted, unit) => (unit.IsCivilian, unit.IsDead) == wanted, out _);
}
