using Engine.Widgets;
using Velmora.DropSystem;

namespace Game.UI.Widgets.Drops;

/// The card of one reward.
public sealed class DropWidget(Drop drop) : StatefulWidget
{
    public Drop Drop => drop;

    /// When the card reveals itself, in unscaled time.
    public float ActivationTime { get; init; }
}
