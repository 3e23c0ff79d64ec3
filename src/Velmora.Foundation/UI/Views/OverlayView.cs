using Engine.Canvas;
using Engine.ViewBinding;
using Engine.Widgets;
using Engine.Widgets.Animations;

namespace Velmora.UI.Views;

/// <summary>What an <see cref="OverlayView"/> shows.</summary>
public interface IOverlayState
{
    /// <summary>The page.</summary>
    IState Child { get; }

    /// <summary>How solid the ground behind it is.</summary>
    IAnimation<float> Opacity { get; }
}

/// <summary>A ground that fades, with a page on it.</summary>
/// <remarks><code><![CDATA[<view class="OverlayView"><backdrop name="bg" box="dim"/><panel name="child"/></view>]]></code></remarks>
public sealed class OverlayView : AutoView<IOverlayState>
{
    [ViewPart] readonly Element bg = null!;
    [ViewPart] readonly ViewPanel child = null!;

    /// <inheritdoc/>
    protected override void Render()
    {
        base.Render();
        bg.Alpha = State.Opacity.Value;
        child.Render(State.Child);
    }
}
