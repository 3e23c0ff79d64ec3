/*
 * Carries a chest's data to the view that draws it. A Chest widget holds a ChestData and creates a
 * ChestState, which offers the data through IChestState and notes in the chest's log when a view
 * is mounted or unmounted.
 */
using Engine.Reactive;
using Engine.Widgets;
using Velmora.Numerics;

namespace Velmora.Foundation.Tests.UI;

/// <summary>A chest of the player. The log tells what its state went through.</summary>
sealed class ChestData
{
    /// <summary>
    /// Texts expected by the tests rest on these starting values, such as "1.50K" for 1500.
    /// </summary>
    public Atom<BigDouble> Coins { get; } = new(1500);
    public Atom<int> Level { get; } = new(7);
    public Atom<float> Weight { get; } = new(0.5f);
    public Atom<bool> IsOpen { get; } = new(false);
    public Atom<string> Owner { get; } = new("vera");

    public List<string> Log { get; } = [];

    /// <summary>Raises the view's event "on_shake".</summary>
    public Action? Shake { get; set; }
}

sealed class Chest(ChestData data) : Widget
{
    public ChestData Data => data;

    protected override State CreateState(StateProvider states) => new ChestState();
}

interface IChestState
{
    ChestData Data { get; }
}

sealed class ChestState : ViewState<Chest>, IChestState
{
    public ChestData Data => Widget.Data;

    /// <summary>
    /// Must match the path under which PlayedView writes the view file.
    /// </summary>
    public override WidgetViewReference View => "ui/Chest";

    public override void Mounted(IView view) => Data.Log.Add("mounted");

    public override void Unmounted(IView view) => Data.Log.Add("unmounted");
}
