/*
 * Binds the notice and the lock of the passive income button as two independent variables and
 * passes the open event to the state's Open.
 */
namespace Game.UI.Views.HubMenu;

public interface IHubMenuPassiveIncomeButtonState
{
    bool Notify { get; }

    bool IsLocked { get; }

    void Open();
}

public sealed class HubMenuPassiveIncomeButtonView : AutoView<IHubMenuPassiveIncomeButtonState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("notify", () => State.Notify),
        this.Variable("is_locked", () => State.IsLocked),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("open", () => State.Open())];
}
