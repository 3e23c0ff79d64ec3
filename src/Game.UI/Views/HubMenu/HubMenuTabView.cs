namespace Game.UI.Views.HubMenu;

public interface IHubMenuTabState
{
    string TabKey { get; }

    bool Interactive { get; }

    bool IsSelected { get; }

    bool HasNotify { get; }

    bool IsLocked { get; }

    void OpenTab();
}

public sealed class HubMenuTabView : AutoView<IHubMenuTabState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("tab_key", () => State.TabKey, "Map"),
        this.Variable("interactive", () => State.Interactive),
        this.Variable("is_selected", () => State.IsSelected, true),
        this.Variable("has_notify", () => State.HasNotify),
        this.Variable("is_locked", () => State.IsLocked),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("open_tab", () => State.OpenTab())];
}
