/*
 * Shows one entry of the missions page with its rewards panel, lock and refresh cooldown, and
 * sends the go event to the state.
 */
namespace Game.UI.Views.HubMenu;

public interface IHubMenuMissionsItemPanelState
{
    string MissionKey { get; }

    int RefreshCooldown { get; }

    bool IsLocked { get; }

    IState RewardsPanelState { get; }

    void Go();
}

public sealed class HubMenuMissionsItemPanelView : AutoView<IHubMenuMissionsItemPanelState>
{
    /// <summary>The value for panels where nothing is renewed.</summary>
    public const int REFRESH_COOLDOWN_STATE = -5;

    /// <summary>
    /// A locked entry gets an alpha of 0.65 and an open one 1, chosen in the locked_alpha binding.
    /// </summary>
    const float DEFAULT_ALPHA = 1;
    const float LOCKED_ALPHA = 0.65f;

    [ViewPart] readonly ViewPanel rewardsPanel;

    /// <summary>
    /// A cooldown counts as present only above the marker: -5 gives false, while 0 still gives
    /// true.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("mission_key", () => State.MissionKey, "TOWER"),
        this.Variable("is_locked", () => State.IsLocked),
        this.Variable("locked_alpha", () => State.IsLocked ? LOCKED_ALPHA : DEFAULT_ALPHA, DEFAULT_ALPHA),
        this.Variable("refresh_cooldown", () => State.RefreshCooldown, REFRESH_COOLDOWN_STATE),
        this.Variable("has_refresh_cooldown", () => State.RefreshCooldown > REFRESH_COOLDOWN_STATE),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("go", () => State.Go())];

    protected override void Render()
    {
        base.Render();
        rewardsPanel.Render(State.RewardsPanelState);
    }
}
