using System.Numerics;

namespace Game.UI.Widgets.Teams;

/// The screen on which the player chooses the heroes of a team.
public sealed class TeamMenuWidget(string teamKey) : StatefulWidget
{
    /// Where the cards of heroes fly who are changing places.
    public static readonly Dictionary<string, Vector2> TargetsPosition = [];

    public string TeamKey => teamKey;

    public Action? OnStart { get; init; }
}
