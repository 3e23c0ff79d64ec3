/*
 * Shows the campaign's ending, which needs no variables, and passes close to the state.
 */
namespace Game.UI.Views.Campaigns;

public interface ICampaignEndingState
{
    void Close();
}

public sealed class CampaignEndingView : AutoView<ICampaignEndingState>
{
    protected override AutoViewEventBinding[] Events => [this.Event("close", () => State.Close())];
}
