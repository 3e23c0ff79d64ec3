using System.Globalization;
using System.Numerics;
using Velmora.Localization;

namespace Game;

/// <summary>What the player, a test or a developer asks of the program when it starts.</summary>
public sealed record GameOptions
{
    public const string Help = """
        Usage: Game [OPTION ...]
          --headless          play without a window
          --frames N          quit after N frames
          --shot FILE@FRAME   write that frame to a PNG file; may be given several times
          --record FILE       write what is heard to a WAV file; the loudspeakers stay silent
          --fast              with --shot or --play: draw only the frames that are written to files
          --size WxH          size of the window in pixels, at least 360x640
          --data DIR          keep saved games and preferences in this folder
          --seed N            repeat the same chances
          --link URL          open the game as if by this link; one that runs already follows it
          --mission KEY       go straight into this mission, such as Mission_1_4
          --debug             offer the console with its cheats and clock offsets, and the choice of a prepared game
          --preset NAME       replace the saved game by a prepared one: hub (after mission 2), middle (all is open) or late
          --services NAME     local (as usual) or dummy: without reports, with a store and advertisements that only say yes
          --play FILE         play a script of taps, then quit
          --log               tell on the way what the game does
          --lang XX           choose the language: EN, DE, ES, FR, JA, KO or RU
          --gallery DIR       draw every view, scene and figure to pictures in this folder, then quit
          --only TEXT         with --gallery: only what has this text in its address
          --help              show this text

        With --debug or --preset the game has a data folder of its own, unless --data names one.
        With --play, --shot, --record or --frames every frame lasts a sixtieth of a second of game time, so that runs repeat.

        A script has one step a line. TARGET is a name or a text on the screen ("Touch Zone") or a point x,y in a picture of 1080 x 1920.
          tap TARGET          hold TARGET SECONDS        drag TARGET TARGET SECONDS
          press TARGET        move TARGET SECONDS        release
          wait SECONDS        see TARGET                 await TARGET SECONDS
          back                shot FILE                  where NAME
        """;

    static readonly Vector2 SmallestSize = new(360, 640);

    public bool ShowHelp { get; private set; }

    public bool Headless { get; private set; }

    public int? Frames { get; private set; }

    public List<Shot> Shots { get; } = [];

    public string? Recording { get; private set; }

    public bool DrawsOnlyPictures { get => field && IsStepped; private set; }

    public Vector2? Size { get; private set; }

    /// <summary>A tester's tools never touch the player's game by accident.</summary>
    public string DataFolder
    {
        get => field ?? Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
            Debug || Preset != null ? "HoldTheStreet-testing" : "HoldTheStreet");
        private set;
    }

    public bool Debug { get; private set; }

    public string? Preset { get; private set; }

    public bool HasServices { get; private set; } = true;

    public int? Seed { get; private set; }

    public string Link { get; private set; } = "";

    public string? Mission { get; private set; }

    public string? Script { get; private set; }

    /// <summary>Whether the log tells more than errors. Runs that repeat are there to be looked into.</summary>
    public bool ShowsLog { get => field || IsStepped; private set; }

    public string? Language { get; private set; }

    public string? GalleryFolder { get; private set; }

    public string GalleryFilter { get; private set; } = "";

    /// <summary>Whether time moves by steps, so that the run repeats.</summary>
    public bool IsStepped => Frames != null || Shots.Count > 0 || Recording != null || Script != null || GalleryFolder != null;

    /// <summary>Whether somebody could answer a dialog. In a run that repeats the player has no say.</summary>
    public bool IsAttended => !Headless && !IsStepped;

    /// <summary>Reads the command line; a wrong word ends in a FormatException with a sentence for the player.</summary>
    public static GameOptions Read(IReadOnlyList<string> arguments)
    {
        var options = new GameOptions();
        for (var i = 0; i < arguments.Count; i++)
        {
            var (name, value) = Split(arguments[i]);
            options.Read(name, () => value ?? (++i < arguments.Count ? arguments[i] : throw new FormatException($"{name} wants a value.")));
        }
        return options;
    }

    void Read(string name, Func<string> value)
    {
        switch (name)
        {
            case "--help" or "-h": ShowHelp = true; break;
            case "--headless": Headless = true; break;
            case "--frames": Frames = Number(name, value()); break;
            case "--shot": Shots.Add(ReadShot(value())); break;
            case "--record": Recording = value(); break;
            case "--fast": DrawsOnlyPictures = true; break;
            case "--size": Size = ReadSize(value()); break;
            case "--data": DataFolder = value(); break;
            case "--seed": Seed = Number(name, value()); break;
            case "--link": Link = value(); break;
            case "--mission": Mission = value(); break;
            case "--debug": Debug = true; break;
            case "--preset": Preset = OneOf(name, value(), PreparedGames.Names); break;
            case "--services": HasServices = OneOf(name, value(), ["local", "dummy"]) == "local"; break;
            case "--play": Script = value(); break;
            case "--log": ShowsLog = true; break;
            case "--lang": Language = OneOf(name, value(), LocalizationService.LanguageCodes); break;
            case "--gallery": GalleryFolder = value(); break;
            case "--only": GalleryFilter = value(); break;
            default: throw new FormatException($"There is no option '{name}'; --help lists them.");
        }
    }

    static (string Name, string? Value) Split(string argument) =>
        argument.IndexOf('=') is > 0 and var at ? (argument[..at], argument[(at + 1)..]) : (argument, null);

    static int Number(string name, string text) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"{name} wants a whole number, not '{text}'.");

    static Shot ReadShot(string text)
    {
        var at = text.LastIndexOf('@');
        return at > 0
            ? new Shot(text[..at], Number("--shot", text[(at + 1)..]))
            : throw new FormatException($"--shot wants FILE@FRAME, not '{text}'.");
    }

    static string OneOf(string name, string text, IEnumerable<string> choices) =>
        choices.FirstOrDefault(choice => choice.Equals(text, StringComparison.OrdinalIgnoreCase))
        ?? throw new FormatException($"{name} wants one of {string.Join(", ", choices)}, not '{text}'.");

    static Vector2 ReadSize(string text)
    {
        var sides = text.Split('x');
        if (sides.Length != 2)
            throw new FormatException($"--size wants WxH, not '{text}'.");
        return Vector2.Max(SmallestSize, new Vector2(Number("--size", sides[0]), Number("--size", sides[1])));
    }
}

/// <summary>A picture to take.</summary>
public sealed record Shot(string Path, int Frame);
