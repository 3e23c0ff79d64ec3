/*
 * Introduces a campaign chapter by publishing its key and its order number, and passes the close
 * event to the state, which does the closing.
 */
namespace Game.UI.Views.Campaigns;

public interface ICampaignIntroState
{
    string ChapterKey { get; }

    int Order { get; }

    void Close();
}

public sealed class CampaignChapterIntroView : AutoView<ICampaignIntroState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("chapter_key", () => State.ChapterKey, "Desert"),
        this.Variable("order", () => State.Order, 1),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("close", () => State.Close())];
}
