/*
 * Passes the open event of the settings button to the state's Open.
 */
namespace Game.UI.Views.HubMenu;

public interface IHubMenuSettingsButtonState
{
    void Open();
}

public sealed class HubMenuSettingsButtonView : AutoView<IHubMenuSettingsButtonState>
{
    protected override AutoViewEventBinding[] Events => [this.Event("open", () => State.Open())];
}
