using Engine.Canvas;
using Engine.Canvas.Pictures;

namespace Game.UI.CustomBindings;

/// Lets a picture beside the column show a street of the chapter that the player is in, or what always belongs to it. A narrow window has no room for that.
public sealed class ChapterStreet : ElementBehaviour, ICanvasUpdate
{
    static string street = StreetOf("Desert");

    /// What belongs to the streets of all chapters; nothing for the street itself.
    public string? Always { get; set; }

    /// Whose streets all menus show from now on.
    public static void Enter(string chapter) => street = StreetOf(chapter);

    public void Update(float seconds)
    {
        var canvas = Element.Canvas!;
        ((Picture)Element).Key = canvas.Frame.Width > canvas.Column.Frame.Width + 1 ? Always ?? street : "";
    }

    protected override void OnEnabled() => Update(0);

    static string StreetOf(string chapter) => $"street/{chapter}";
}
