using Engine.Canvas;
using Engine.Canvas.Pictures;

namespace Game.UI.CustomBindings;

/// Lets a picture beside the column show a street of the chapter that the player is in. A narrow window has no room for it.
public sealed class ChapterStreet : ElementBehaviour, ICanvasUpdate
{
    static string picture = PictureOf("Desert");

    /// Whose streets all menus show from now on.
    public static void Enter(string chapter) => picture = PictureOf(chapter);

    public void Update(float seconds)
    {
        var canvas = Element.Canvas!;
        ((Picture)Element).Key = canvas.Frame.Width > canvas.Column.Frame.Width + 1 ? picture : "";
    }

    protected override void OnEnabled() => Update(0);

    static string PictureOf(string chapter) => $"street/{chapter}";
}
