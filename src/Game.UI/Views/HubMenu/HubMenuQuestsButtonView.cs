/*
 * Binds the notice and the lock of the quests button, which may both be on, and passes the open
 * event to the state's Open.
 */
namespace Game.UI.Views.HubMenu;

public interface IHubMenuQuestsButtonState
{
    bool Notify { get; }

    bool IsLocked { get; }

    void Open();
}

public sealed class HubMenuQuestsButtonView : AutoView<IHubMenuQuestsButtonState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("notify", () => State.Notify),
        this.Variable("is_locked", () => State.IsLocked),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("open", () => State.Open())];
}
