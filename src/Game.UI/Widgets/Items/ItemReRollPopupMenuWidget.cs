using Engine.Ecs;
using Game.Domain.Stats;
using Game.UI.Widgets.Popups;

namespace Game.UI.Widgets.Items;

/// <summary>Draws the bonuses of an item anew. Those that the player locks stay, until the popup closes.</summary>
public sealed class ItemReRollPopupMenuWidget(string itemGuid) : StatefulWidget
{
    public string ItemGuid => itemGuid;

    public Action? OnClose { get; init; }
}

sealed class ItemReRollPopupMenuState : MarkingPopupState<ItemReRollPopupMenuWidget>
{
    [Inject] readonly World world;

    protected override Action? ClosePage => Widget.OnClose;

    protected override Widget Build(BuildContext context) => new PopupWidget("ITEMS_REROLL")
    {
        Content = new ItemReRollMenuWidget(Widget.ItemGuid),
        FitsContent = true,
        OnClose = Close,
    };

    protected override void ClearMarks() => world.Execute(new UnlockAllStatsForDeleteCommand(Widget.ItemGuid));
}
