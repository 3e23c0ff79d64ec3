using System.Globalization;
using System.Text.RegularExpressions;

namespace Engine.Hosting.Playing;

/// <summary>A written sequence of what a player does, one step a line, for tests and for looking at the game.</summary>
/// <remarks>
/// A TARGET is a name or a text on the screen ("Crate 1" with quotes when it has blanks) or a point as x,y in units of the portrait column from its upper left corner.
/// <code>
/// tap TARGET              press and let go
/// hold TARGET SECONDS     press, wait, let go
/// drag TARGET TARGET SECONDS
/// press TARGET            and keep the button down
/// move TARGET SECONDS     from where the pointer is
/// release
/// back                    press the back key
/// wait SECONDS
/// see TARGET              fail unless it is on the screen
/// await TARGET SECONDS    the same for what may take that long to come
/// shot FILE               write a PNG
/// where NAME              print where a scene object stands
/// </code>
/// </remarks>
public sealed partial class PlayScript
{
    static readonly Dictionary<string, string> ArgumentsOf = new()
    {
        ["tap"] = "target",
        ["hold"] = "target seconds",
        ["drag"] = "target target seconds",
        ["press"] = "target",
        ["move"] = "target seconds",
        ["release"] = "",
        ["back"] = "",
        ["wait"] = "seconds",
        ["see"] = "target",
        ["await"] = "target seconds",
        ["shot"] = "file",
        ["where"] = "name",
    };

    PlayScript(IReadOnlyList<PlayStep> steps) => Steps = steps;

    /// <summary>What to do, in order.</summary>
    public IReadOnlyList<PlayStep> Steps { get; }

    /// <summary>Reads a script; the first wrong line ends in an error with its number.</summary>
    public static PlayScript Read(string path)
    {
        if (!File.Exists(path))
            throw new FormatException($"There is no script '{path}'.");
        var steps = new List<PlayStep>();
        var number = 0;
        foreach (var line in File.ReadLines(path))
        {
            number++;
            var words = Word().Matches(line).Select(match => match.Value.Trim('"')).ToArray();
            if (words.Length == 0 || words[0].StartsWith('#'))
                continue;
            steps.Add(Check(new PlayStep($"{path}({number})", words[0], words[1..])));
        }
        return new PlayScript(steps);
    }

    static PlayStep Check(PlayStep step)
    {
        if (!ArgumentsOf.TryGetValue(step.Verb, out var arguments))
            throw new FormatException($"{step.Place}: '{step.Verb}' is none of {string.Join(", ", ArgumentsOf.Keys)}");
        var kinds = arguments.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (kinds.Length != step.Arguments.Count)
            throw new FormatException($"{step.Place}: '{step.Verb}' wants {arguments.ToUpperInvariant()}");
        if (arguments.EndsWith("seconds", StringComparison.Ordinal) && !float.TryParse(step.Arguments[^1], CultureInfo.InvariantCulture, out _))
            throw new FormatException($"{step.Place}: '{step.Arguments[^1]}' is no number of seconds");
        return step;
    }

    [GeneratedRegex("""#.*|"[^"]*"|\S+""")]
    private static partial Regex Word();
}

/// <summary>One line of a script: where it stands, what to do, with what.</summary>
public sealed record PlayStep(string Place, string Verb, IReadOnlyList<string> Arguments);
