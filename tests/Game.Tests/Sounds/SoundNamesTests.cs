/*
 * Looks for sound names in the XML files of a content folder and reports those that the sound bank
 * does not hold. FindNames walks the files, elements and attributes, and NamesIn splits a value
 * that offers a choice. Faults carry the file and line, with a suggestion drawn from the known
 * sounds.
 */
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Engine.Assets;
using Engine.Audio;

namespace Game.Tests.Sounds;

[Trait("Checks", "Content")]
public sealed partial class SoundNamesTests
{
    /// <summary>
    /// Attributes with these names hold a sound on any element. The plain attribute "name" counts
    /// only on an element called "sound".
    /// </summary>
    static readonly string[] Naming = ["sound", "shotEvent", "landingSound", "ejectSoundEvent", "rechamberSoundEvent", "hurtSound", "footstepEvent", "onNonCriticalDeath"];

    [Theory]
    [InlineData("ui")]
    [InlineData("prefabs")]
    [InlineData("scenes")]
    public void Every_sound_that_is_named_exists(string folder)
    {
        var content = AssetStore.FindContent();
        using var bank = new SoundBank(new AssetStore(content));
        var faults = FindNames(content, folder).Where(named => !bank.Sounds.ContainsKey(named.Sound)).Select(named => $"{named.Place}: there is no sound '{named.Sound}'{Suggestion.For(named.Sound, bank.Sounds.Keys)}");
        Faults.AssertNone(faults);
    }

    /// <summary>The sounds that the files of a folder ask for. Other things may have the same names.</summary>
    internal static IEnumerable<(string Place, string Sound)> FindNames(string content, string folder) =>
        from file in Directory.EnumerateFiles(Path.Combine(content, folder), "*.xml", SearchOption.AllDirectories)
        from element in XDocument.Load(file, LoadOptions.SetLineInfo).Descendants()
        from attribute in element.Attributes()
        where Naming.Contains(attribute.Name.LocalName) || element.Name == "sound" && attribute.Name == "name"
        from name in NamesIn(attribute.Value)
        where name != ""
        select ($"content/{Path.GetRelativePath(content, file).Replace('\\', '/')}({((IXmlLineInfo)element).LineNumber})", name);

    // Either a name, or a choice: {enabled ? toggle_off : toggle_on}
    static IEnumerable<string> NamesIn(string value) => Choice().Match(value) is { Success: true } choice
        ? choice.Groups.Values.Skip(1).Select(group => group.Value)
        : [value];

    /// <summary>
    /// {enabled ? toggle_off : toggle_on} gives the groups toggle_off and toggle_on; group 0 is the
    /// whole match and is skipped. A value of any other form is taken as one name, and an empty one
    /// is dropped later.
    /// </summary>
    [GeneratedRegex(@"^\{.+\? (\w+) : (\w+)\}$")]
    private static partial Regex Choice();
}
