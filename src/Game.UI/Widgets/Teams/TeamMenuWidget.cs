namespace Game.UI.Widgets.Teams;

/// The screen on which the player chooses the heroes of a team.
public sealed class TeamMenuWidget(string teamKey) : StatefulWidget
{
    public string TeamKey => teamKey;

    public Action? OnStart { get; init; }
}
