using Engine.Canvas;
using Engine.Canvas.Pictures;

namespace Velmora.Scripts;

/// <summary>Lets a picture beside the column show where the player is. A narrow window has no room for it.</summary>
public sealed class MarginPicture : ElementBehaviour, ICanvasUpdate
{
    /// <summary>The picture of the place where the player is; without one, nothing stands beside the column.</summary>
    public static string Place { get; set; } = "";

    /// <summary>What stands there at every place, instead of the place itself.</summary>
    public string? Always { get; set; }

    /// <inheritdoc/>
    public void Update(float seconds)
    {
        var canvas = Element.Canvas!;
        var hasRoom = Place.Length > 0 && canvas.Frame.Width > canvas.Column.Frame.Width + 1;
        ((Picture)Element).Key = hasRoom ? Always ?? Place : "";
    }

    /// <inheritdoc/>
    protected override void OnEnabled() => Update(0);
}
