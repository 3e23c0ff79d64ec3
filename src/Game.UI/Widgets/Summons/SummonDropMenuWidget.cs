using System.Numerics;
using Game.Domain.Summons;

namespace Game.UI.Widgets.Summons;

/// What the opened packs of a summon held, one card after the other.
public sealed class SummonDropMenuWidget(IReadOnlyList<SummonDropInfo> drops) : StatefulWidget
{
    /// Where the cards come from, on the canvas. Zero while nobody has said so.
    public static Vector2 DeattractorPosition { get; set; }

    public IReadOnlyList<SummonDropInfo> Drops => drops;

    public Action? OnClose { get; init; }
}
