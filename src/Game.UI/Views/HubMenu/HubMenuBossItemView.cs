/*
 * Shows one boss with its rarity, whether it is defeated and when it can be fought, and renders
 * its skills in a nested panel.
 */
using Game.Domain.Definitions;

namespace Game.UI.Views.HubMenu;

/// <summary>When a boss can be fought.</summary>
public enum BossVisit
{
    Today,
    Later,

    /// <summary>Another one has to be beaten first.</summary>
    Locked,
}

public interface IHubMenuBossItemState
{
    string BossSpawn { get; }

    UnitRarity BossRarity { get; }

    bool IsDefeated { get; }

    BossVisit Visit { get; }

    string ForerunnerSpawn { get; }

    IState SkillsState { get; }
}

public sealed class HubMenuBossItemView : AutoView<IHubMenuBossItemState>
{
    [ViewPart] readonly ViewPanel skillsPanel;

    /// <summary>
    /// The two enums are turned into their member names, so BossVisit.Later arrives as the text
    /// "Later". Renaming a member therefore changes the value that is bound, and whatever compares
    /// that text has to change with it.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("boss_spawn", () => State.BossSpawn, "Helicopter"),
        this.Variable("boss_rarity", () => State.BossRarity.ToString(), UnitRarity.Epic),
        this.Variable("is_defeated", () => State.IsDefeated),
        this.Variable("visit", () => State.Visit.ToString(), BossVisit.Today),
        this.Variable("forerunner_spawn", () => State.ForerunnerSpawn, "Helicopter"),
    ];

    protected override void Render()
    {
        base.Render();
        skillsPanel.Render(State.SkillsState);
    }
}
