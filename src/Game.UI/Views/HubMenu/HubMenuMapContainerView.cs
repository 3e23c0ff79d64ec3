using Engine.ViewBinding;
using Engine.Widgets;
using Velmora.UI;

namespace Game.UI.Views.HubMenu;

public interface IHubMenuMapContainerState
{
    IState SettingsButtonState { get; }

    IState CurrenciesState { get; }

    IState MissionPanel { get; }
}

public sealed class HubMenuMapContainerView : AutoView<IHubMenuMapContainerState>
{
    [ViewPart] readonly ViewPanel settingsButtonView = null!;
    [ViewPart] readonly ViewPanel currenciesGrid = null!;
    [ViewPart] readonly ViewPanel missionPanel = null!;

    protected override void Render()
    {
        base.Render();
        settingsButtonView.Render(State.SettingsButtonState);
        currenciesGrid.Render(State.CurrenciesState);
        missionPanel.Render(State.MissionPanel);
    }
}
