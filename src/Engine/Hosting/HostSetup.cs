using Engine.Assets;

namespace Engine.Hosting;

/// <summary>What a game is made of before its first frame. Whoever made the data folder and the screen also closes them.</summary>
public sealed record HostSetup
{
    /// <summary>What the game is called.</summary>
    public string Title { get; init; } = "";

    /// <summary>Where everything lasting is kept.</summary>
    public required DataFolder Data { get; init; }

    /// <summary>Small lasting values of this machine.</summary>
    public required Preferences Preferences { get; init; }

    /// <summary>Where the player sees the game.</summary>
    public required IGameScreen Screen { get; init; }

    /// <summary>Everything that is authored.</summary>
    public required AssetStore Assets { get; init; }

    /// <summary>What the clock follows. <see cref="SteppedTime"/> makes runs repeat.</summary>
    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Whether somebody is there who would see a message and could answer it.</summary>
    public bool IsAttended { get; init; } = true;

    /// <summary>Start of the random numbers; without one every run differs.</summary>
    public int? Seed { get; init; }

    /// <summary>The link with which the game was opened, or nothing.</summary>
    public string LaunchLink { get; init; } = "";
}
