using Game.Domain.Locations;

namespace Game.UI.Flows.Battle;

/// <summary>Ends a stealth mission when its sentries or its hero are down.</summary>
public readonly record struct CheckGameOverStealthMissionFlow : IFlow;

sealed class CheckGameOverStealthMissionFlowRunner : GameOverCheckFlowRunner<CheckGameOverStealthMissionFlow>
{
    // Before the first sentry has come, nobody is alive either.
    protected override bool IsWon(LocationModel location) => units.AllValues.Count > 0 && Array.TrueForAll(units.Values, static unit => unit.IsDead);
}
