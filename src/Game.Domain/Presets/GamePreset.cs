namespace Game.Domain.Presets;

/// <summary>How far a prepared game has come. Where a number is larger than what the tables have, all of it is meant.</summary>
public sealed record GamePreset(string Name, int NextMission)
{
    public static IReadOnlyList<GamePreset> All { get; } =
    [
        new("hub", NextMission: 3) { Heroes = 4, OpenedPacks = 1 },
        new("middle", NextMission: 13) { SkipsTutorial = true, Heroes = 12, OpenedPacks = 18, Level = 18, Items = 40, OfEachCurrency = 100 },
        new("late", NextMission: int.MaxValue) { SkipsTutorial = true, Heroes = int.MaxValue, OpenedPacks = 100, Level = 115, TierUps = 7, Items = 500, OfEachCurrency = 100_000 },
    ];

    public bool SkipsTutorial { get; init; }

    /// <summary>How many heroes the player owns, including those from the start.</summary>
    public int Heroes { get; init; }

    /// <summary>How many packs of summons the player has opened to get them.</summary>
    public int OpenedPacks { get; init; }

    public int Level { get; init; } = 1;

    public int TierUps { get; init; }

    public int Items { get; init; }

    public int OfEachCurrency { get; init; }
}
