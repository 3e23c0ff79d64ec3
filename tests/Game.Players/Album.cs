using System.Text.RegularExpressions;
using Engine.Canvas;
using Engine.Tasks;
using Velmora.Localization;

namespace Game.Players;

/// <summary>Keeps a picture of everything that a player gets to read, when they read it for the first time, and of every fight now and then.
/// A second language makes a second picture of each.</summary>
public sealed partial class Album(WholeGame game, string folder, string? secondLanguage)
{
    const float SecondsToLook = 0.4f;
    const float SecondsToAppear = 0.7f;
    const float SecondsOfFighting = 12;

    readonly HashSet<string> read = [];
    double lastTime;
    int count;

    /// <summary>Goes on for as long as the game does.</summary>
    public async Task Fill()
    {
        Directory.CreateDirectory(folder);
        while (true)
        {
            await Wait.RealSeconds(SecondsToLook);
            var isFight = game.Sees("pause") && game.Host.Clock.UnscaledTime > lastTime + SecondsOfFighting;
            if (!ReadsNews() && !isFight)
                continue;
            await Wait.RealSeconds(SecondsToAppear);
            ReadsNews();
            lastTime = game.Host.Clock.UnscaledTime;
            await TakePicture();
        }
    }

    async Task TakePicture()
    {
        var name = $"{++count:000}";
        game.Host.TakePicture(Path.Combine(folder, $"{name}.png"));
        if (secondLanguage == null)
            return;
        await Wait.NextFrame();
        var first = LocalizationService.SelectedLang;
        LocalizationService.SelectedLang = secondLanguage;
        game.Host.TakePicture(Path.Combine(folder, $"{name} {secondLanguage}.png"));
        await Wait.NextFrame();
        LocalizationService.SelectedLang = first;
    }

    // Numbers alone are no news.
    bool ReadsNews()
    {
        var before = read.Count;
        read.UnionWith(game.Shown().OfType<Text>().Select(static text => Number().Replace(text.Content.ToString(), "")));
        return read.Count > before;
    }

    [GeneratedRegex(@"[\d.,:]+[KM]?")]
    private static partial Regex Number();
}
