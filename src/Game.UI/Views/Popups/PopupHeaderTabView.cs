/*
 * Shows one tab of a popup's header and passes its clicks back to the state.
 */
namespace Game.UI.Views.Popups;

public interface IPopupHeaderTabState
{
    string TabKey { get; }

    bool IsTabActive { get; }

    string Icon { get; }

    bool HasMention { get; }

    bool IsLocked { get; }

    string ExtraTitle { get; }

    void OnClick();
}

/// <summary>Nothing in this game uses it. Shows a <see cref="Widgets.Popups.PopupTabHeaderWidget"/>.</summary>
public sealed class PopupHeaderTabView : AutoView<IPopupHeaderTabState>
{
    /// <summary>
    /// Each flag goes out on its own, so a tab can be active, locked and mentioned at once; nothing
    /// here ranks them.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("tab_key", () => State.TabKey, "Heroes"),
        this.Variable("is_tab_active", () => State.IsTabActive, true),
        this.Variable("icon", () => State.Icon),
        this.Variable("has_mention", () => State.HasMention),
        this.Variable("is_locked", () => State.IsLocked),
        this.Variable("extra_title", () => State.ExtraTitle),
    ];

    /// <summary>
    /// Neither IsLocked nor IsTabActive is looked at before the call, so OnClick has to decide what
    /// such a click does.
    /// </summary>
    protected override AutoViewEventBinding[] Events => [this.Event("clicked", () => State.OnClick())];
}
