/*
 * Publishes the canvas position of the unlocked tab's icon through the shared
 * HubMenuTabWidget.UnlockTabPos, which HubMenuTabView reads to place its pivot, and binds the tab
 * key and a close event to the state.
 */
using Engine.Canvas;
using Game.UI.Widgets.HubMenu;

namespace Game.UI.Views.HubMenu;

public interface IHubMenuTabUnlockState
{
    string TabKey { get; }

    void Close();
}

public sealed class HubMenuTabUnlockView : AutoView<IHubMenuTabUnlockState>, ICanvasUpdate
{
    [ViewPart] readonly Element tabIconTransform;

    /// <summary>
    /// The icon key is the tab key plus _a, so Map gives Map_a.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("tab_key", () => State.TabKey, "Locked"),
        this.Variable("tab_key_icon", () => State.TabKey + "_a", "Locked_a"),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("close", () => State.Close())];

    public void Update(float seconds)
    {
        // Without a state the shared position keeps its last value; it is not cleared here.
        if (HasState)
            HubMenuTabWidget.UnlockTabPos = tabIconTransform.CanvasPosition;
    }
}
