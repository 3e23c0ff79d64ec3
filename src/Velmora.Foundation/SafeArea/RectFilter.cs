using Engine.Canvas;
using Engine.Hosting;

namespace Velmora.SafeArea;

/// <summary>Nothing in this game uses it. Has its element fill its parent, less the room that the extenders on the same element keep free.</summary>
public sealed class RectFilter : ElementBehaviour, ICanvasUpdate
{
    /// <summary>Pixels a unit.</summary>
    public float Scale => Element.Canvas!.PixelsPerUnit;

    /// <summary>Pixels a unit if only the height of the screen counted.</summary>
    public float ScaleByHeight => Element.Canvas!.ScreenSize.Y / PortraitColumn.Size.Y;

    /// <summary>Works the place out again. Nothing happens if it is the same.</summary>
    public void Update(float seconds) => UpdateRect();

    /// <inheritdoc/>
    protected override void OnEnabled() => UpdateRect();

    void UpdateRect()
    {
        var (lockX, lockY, offset) = (false, false, default(Edges));
        for (var i = 0; i < Element.Behaviours.Count; i++)
            if (Element.Behaviours[i] is RectFilterExtender extender)
            {
                lockX |= extender.LockX;
                lockY |= extender.LockY;
                if (extender.IsEnabled)
                    offset = extender.ApplyOffset(this, offset);
            }

        if (lockX)
        {
            Element.Anchor = Element.Anchor with { X = 0.5f };
            Element.Pivot = Element.Pivot with { X = 0.5f };
            Element.Position = Element.Position with { X = (offset.Left - offset.Right) / 2 };
            Element.Width = new Extent(1, -offset.Horizontal);
        }
        if (lockY)
        {
            Element.Anchor = Element.Anchor with { Y = 0.5f };
            Element.Pivot = Element.Pivot with { Y = 0.5f };
            Element.Position = Element.Position with { Y = (offset.Bottom - offset.Top) / 2 };
            Element.Height = new Extent(1, -offset.Vertical);
        }
    }
}
