using Velmora.Numerics;

namespace Game.UI.Views.Units;

public enum DifficultyType
{
    Easy,
    Normal,
    Hard,
}

public interface IEnemiesUnitsPanelState
{
    DifficultyType Difficulty { get; }

    bool IsTeamGathered { get; }

    BigDouble EnemiesPower { get; }

    IState UnitsPanelState { get; }
}

public sealed class EnemiesUnitsPanelView : AutoView<IEnemiesUnitsPanelState>
{
    [ViewPart] readonly ViewPanel unitsPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("enemies_power", () => State.EnemiesPower, 480),
        this.Variable("is_hard_difficulty", () => State.Difficulty == DifficultyType.Hard),
        this.Variable("is_team_gathered", () => State.IsTeamGathered, true),
        this.Variable("difficulty", () => State.Difficulty.ToString(), DifficultyType.Easy),
    ];

    protected override void Render()
    {
        base.Render();
        unitsPanel.Render(State.UnitsPanelState);
    }
}
