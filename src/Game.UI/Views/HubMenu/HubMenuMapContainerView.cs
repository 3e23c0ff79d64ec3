/*
 * Lays out the map page of the hub from seven nested panels: five buttons, the currencies and the
 * mission panel. Each has its own state, so a button's lock or notice is not bound here. The page
 * itself binds only whether the road is free and handles only the missions event, which calls
 * OpenMissions.
 */
namespace Game.UI.Views.HubMenu;

public interface IHubMenuMapContainerState
{
    bool IsRoadFree { get; }

    IState InventoryButtonState { get; }

    IState PassiveIncomeButtonState { get; }

    IState SettingsButtonState { get; }

    IState QuestsButtonState { get; }

    IState EquipmentButtonState { get; }

    IState CurrenciesState { get; }

    IState MissionPanel { get; }

    void OpenMissions();
}

public sealed class HubMenuMapContainerView : AutoView<IHubMenuMapContainerState>
{
    [ViewPart] readonly ViewPanel inventoryButtonView;
    [ViewPart] readonly ViewPanel passiveIncomeButtonView;
    [ViewPart] readonly ViewPanel settingsButtonView;
    [ViewPart] readonly ViewPanel questsButtonView;
    [ViewPart] readonly ViewPanel equipmentButtonView;
    [ViewPart] readonly ViewPanel currenciesGrid;
    [ViewPart] readonly ViewPanel missionPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("is_road_free", () => State.IsRoadFree),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("missions", () => State.OpenMissions())];

    /// <summary>
    /// A new nested part needs a state property, a ViewPart field and a line here; without that
    /// line this view never hands it a state.
    /// </summary>
    protected override void Render()
    {
        base.Render();
        inventoryButtonView.Render(State.InventoryButtonState);
        passiveIncomeButtonView.Render(State.PassiveIncomeButtonState);
        settingsButtonView.Render(State.SettingsButtonState);
        questsButtonView.Render(State.QuestsButtonState);
        equipmentButtonView.Render(State.EquipmentButtonState);
        currenciesGrid.Render(State.CurrenciesState);
        missionPanel.Render(State.MissionPanel);
    }
}
