using System.Numerics;
using Engine.Canvas;

namespace Game.Players;

/// <summary>What a person sees of the buttons on the screen: which are grey, and which a badge calls for.</summary>
public sealed class VisibleButtons(WholeGame game)
{
    const string Grey = "btn-grey";
    const string Gold = "btn-cta";
    const string Badge = "badge";

    /// <summary>Those that a badge calls for.</summary>
    public IEnumerable<Element> WithNews => game.Shown().Where(static element => element.Box?.Name == Badge).Select(FindButtonOf).OfType<Element>().Distinct();

    /// <summary>The gold one, which calls for the player more than any other.</summary>
    public Element? Calling => game.Shown().FirstOrDefault(element => element.Box?.Name == Gold && IsInReach(element));

    /// <summary>Whether there is a button with this name or text, and a click on it looks as if it were worth it.</summary>
    public bool IsBright(string name) => Find(name) is { } button && IsBright(button);

    /// <summary>Whether a badge calls for the button with this name or text.</summary>
    public bool HasNews(string name) => Find(name) is { } button && WithNews.Contains(button);

    /// <summary>The last number that can be read on a card, such as a hero's level.</summary>
    public int ReadNumber(Element card)
    {
        var number = 0;
        foreach (var text in game.Shown(card).OfType<Text>())
            if (int.TryParse(text.Content.ToString().Split(' ', ']')[^1], out var read))
                number = read;
        return number;
    }

    static bool IsLive(Element element) => element.Get<Button>() is { CanClick: true };

    bool IsBright(Element element) => IsLive(element) && element.Box?.Name != Grey;

    Element? Find(string name) => game.Host.Canvas.FindTouchable(name) is { } place ? ButtonAt(place) : null;

    Element? ButtonAt(Vector2 place) => game.Host.Canvas.FindAt(place)?.GetInParents<Button>()?.Element;

    // A badge lies on its button or beside it. What another page covers is out of reach.
    Element? FindButtonOf(Element badge)
    {
        var button = badge.GetInParents<Button>()?.Element ?? game.Shown(badge.Parent).FirstOrDefault(IsLive);
        return button != null && IsBright(button) && IsInReach(button) ? button : null;
    }

    bool IsInReach(Element button) => ButtonAt(game.Host.Canvas.FromScreen(game.MiddleOf(button))) == button;
}
