/*
 * Checks how the command line is read: the sentence for each kind of mistake, the choice of the
 * data folder, and that the folder's name agrees with the privacy policy in each language.
 */
using Game.Domain;
using Velmora.Localization;

namespace Game.Tests;

public class GameOptionsTests
{
    /// <summary>
    /// The line is split at spaces, so "--shot yard.png" arrives as two arguments and "--frames=-1"
    /// as one.
    /// </summary>
    [Theory]
    [InlineData("--fly", "There is no option '--fly'; --help lists them.")]
    [InlineData("--frames", "--frames wants a value.")]
    [InlineData("--frames=-1", "--frames wants a whole number, not '-1'.")]
    [InlineData("--shot yard.png", "--shot wants FILE@FRAME, not 'yard.png'.")]
    [InlineData("--size 1080", "--size wants WxH, not '1080'.")]
    [InlineData("--lang tlh", "--lang wants one of EN, DE, ES, FR, JA, KO, RU, not 'tlh'.")]
    [InlineData("--preset rich", "--preset wants one of hub, middle, late, not 'rich'.")]
    public void A_wrong_command_line_ends_in_a_sentence(string commandLine, string sentence) =>
        Assert.Equal(sentence, Assert.Throws<FormatException>(() => GameOptions.Read(commandLine.Split(' '))).Message);

    [Theory]
    [InlineData("--debug")]
    [InlineData("--preset=late")]
    public void A_tester_has_a_data_folder_of_their_own_unless_they_name_one(string option)
    {
        // The first check compares with a start without options, and the second shows that a named
        // folder wins over the option.
        Assert.NotEqual(GameOptions.Read([]).DataFolder, GameOptions.Read([option]).DataFolder);
        Assert.Equal("mine", GameOptions.Read(["--data", "mine", option]).DataFolder);
    }

    [Fact, Trait("Checks", "Content")]
    public void The_privacy_policy_names_the_folder_for_each_system_in_every_language()
    {
        var (folder, faults) = (Path.GetFileName(GameOptions.Read([]).DataFolder), new List<string>());
        foreach (var language in LocalizationService.LanguageCodes)
        {
            // The language is selected before the address of the policy is read, so that each
            // round can open its own page.
            LocalizationService.SelectedLang = language;
            var policy = File.ReadAllText(new Uri(CoreConstants.Urls.Policy).LocalPath);
            // Each page has to name all three places, whatever system the test runs on.
            foreach (var place in (string[])[$@"%LOCALAPPDATA%\{folder}", $"~/.local/share/{folder}", $"~/Library/Application Support/{folder}"])
                if (!policy.Contains($"<code>{place}</code>"))
                    faults.Add($"content/pages/{language}: the privacy policy doesn't name {place}");
        }
        // The selection is static and would outlast this test. It is cleared before the assertion,
        // which may throw.
        LocalizationService.Clear();
        Faults.AssertNone(faults);
    }
}
