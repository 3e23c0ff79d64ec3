/*
 * Shows the heroes page: the counts of heroes, the lowest level and the equipment notices are
 * bound as variables, while the collection and the squad are drawn by two nested panels from their
 * own states. The events for equipment and info go straight to the state.
 */
using Velmora.Numerics;

namespace Game.UI.Views.HubMenu;

public interface IHubMenuHeroesCollectionState
{
    BigDouble MaxHeroesCount { get; }

    BigDouble CurrentHeroesCount { get; }

    int MinLevel { get; }

    /// <summary>Whether the player has heroes who stand outside the squad.</summary>
    bool HasOthers { get; }

    /// <summary>Whether something better than what is worn lies there.</summary>
    bool NotifyEquipment { get; }

    /// <summary>Whether there is enough to raise all that the squad wears.</summary>
    bool NotifyEquipmentUpgrade { get; }

    IState Content { get; }

    IState SquadPanelState { get; }

    void OpenEquipment();

    void OpenInfo();
}

public sealed class HubMenuHeroesCollectionView : AutoView<IHubMenuHeroesCollectionState>
{
    [ViewPart] readonly ViewPanel content;
    [ViewPart] readonly ViewPanel squadPanel;

    /// <summary>
    /// MinLevel is bound as min_hero_level, so a search for the property's name won't find the
    /// variable. The two equipment notices stay separate: one is for better gear, the other for
    /// upgrades, and either can be on alone.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("max_heroes_count", () => State.MaxHeroesCount, 16),
        this.Variable("current_heroes_count", () => State.CurrentHeroesCount, 8),
        this.Variable("min_hero_level", () => State.MinLevel, 12),
        this.Variable("has_others", () => State.HasOthers, true),
        this.Variable("notify_equipment", () => State.NotifyEquipment),
        this.Variable("notify_equipment_upgrade", () => State.NotifyEquipmentUpgrade),
    ];

    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("open_equipment", () => State.OpenEquipment()),
        this.Event("open_info", () => State.OpenInfo()),
    ];

    protected override void Render()
    {
        base.Render();
        content.Render(State.Content);
        squadPanel.Render(State.SquadPanelState);
    }
}
