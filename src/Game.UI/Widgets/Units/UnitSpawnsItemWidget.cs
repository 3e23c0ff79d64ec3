/*
 * Gives the view the key of a kind of enemy and whether it is a boss.
 */
using Game.Domain.Units;
using Game.UI.Views.Units;

namespace Game.UI.Widgets.Units;

/// <summary>The face and the name of a kind of enemy.</summary>
public sealed class UnitSpawnsItemWidget(string unitSpawnsKey) : StatefulWidget
{
    public string UnitSpawnsKey => unitSpawnsKey;
}

sealed class UnitSpawnsItemState : ViewState<UnitSpawnsItemWidget>, IUnitSpawnsItemState
{
    [Inject] readonly UnitsModel units;

    public override WidgetViewReference View => UiConstants.Views.Units.UnitSpawnsItem;

    public string SpawnsKey => Widget.UnitSpawnsKey;

    /// <summary>
    /// The key may name a spawn group or a single kind, so both are compared. A key that matches no
    /// kind counts as no boss.
    /// </summary>
    public bool IsBoss => units.TryFind(SpawnsKey, static (key, kind) => kind.Spawn == key || kind.Key == key, out var found) && found.IsBoss;
}
