using System.Numerics;

namespace Game.UI.Widgets.Summons;

/// The screen on which the player chooses the heroes he hopes to draw from a summon.
public sealed class SummonWishListMenuWidget(string summonKey) : StatefulWidget
{
    /// Where the cards of heroes fly who are changing places.
    public static readonly Dictionary<string, Vector2> TargetsPosition = [];

    public string SummonKey => summonKey;

    public Action? OnClose { get; init; }
}
