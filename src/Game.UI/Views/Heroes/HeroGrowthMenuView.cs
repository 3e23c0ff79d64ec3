using Game.Domain.Heroes;

namespace Game.UI.Views.Heroes;

/// <summary>A menu that brings a hero one step further.</summary>
public interface IHeroGrowthMenuState
{
    string HeroKey { get; }

    string Rarity { get; }

    int Tier { get; }

    string SkillRequirement { get; }

    string SkillRequirementKey { get; }

    /// <summary>The text that says what is in the way of the next step, if anything but the price is.</summary>
    string Obstacle { get; }

    IState StatsPanel { get; }

    IState HeroPanel { get; }

    IState CostButtonPanel { get; }
}

public abstract class HeroGrowthMenuView<TState> : AutoView<TState> where TState : class, IHeroGrowthMenuState
{
    [ViewPart] readonly ViewPanel statsPanel;
    [ViewPart] readonly ViewPanel heroPanel;
    [ViewPart] readonly ViewPanel costButtonPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("hero_key", () => State.HeroKey, CoreConstants.Heroes.Wicked),
        this.Variable("rarity", () => State.Rarity, HeroRarity.Epic),
        this.Variable("tier", () => State.Tier, 6),
        this.Variable("obstacle", () => State.Obstacle),
    ];

    protected override void Render()
    {
        base.Render();
        statsPanel.Render(State.StatsPanel);
        heroPanel.Render(State.HeroPanel);
        costButtonPanel.Render(State.CostButtonPanel);
    }
}
