namespace Game.UI.Views.HubMenu;

public interface IHubMenuMapContainerState
{
    IState InventoryButtonState { get; }

    IState SettingsButtonState { get; }

    IState CurrenciesState { get; }

    IState MissionPanel { get; }
}

public sealed class HubMenuMapContainerView : AutoView<IHubMenuMapContainerState>
{
    [ViewPart] readonly ViewPanel inventoryButtonView;
    [ViewPart] readonly ViewPanel settingsButtonView;
    [ViewPart] readonly ViewPanel currenciesGrid;
    [ViewPart] readonly ViewPanel missionPanel;

    protected override void Render()
    {
        base.Render();
        inventoryButtonView.Render(State.InventoryButtonState);
        settingsButtonView.Render(State.SettingsButtonState);
        currenciesGrid.Render(State.CurrenciesState);
        missionPanel.Render(State.MissionPanel);
    }
}
