using System.Text.RegularExpressions;
using System.Xml.Linq;
using Engine.Assets;
using Engine.Audio;

namespace Game.Tests.Sounds;

[Trait("Checks", "Content")]
public sealed partial class SoundNamesTests
{
    [Fact]
    public void Every_sound_that_a_view_file_names_exists()
    {
        var content = AssetStore.FindContent();
        using var bank = new SoundBank(new AssetStore(content));
        var faults =
            from file in Directory.EnumerateFiles(Path.Combine(content, "ui"), "*.xml", SearchOption.AllDirectories)
            from element in XDocument.Load(file).Descendants()
            let value = element.Attribute("sound")?.Value ?? (element.Name == "sound" ? element.Attribute("name")?.Value : null)
            where value != null
            from name in NamesIn(value)
            where !bank.Sounds.ContainsKey(name)
            select $"{Path.GetFileName(file)}: there is no sound '{name}'";
        Assert.Empty(faults);
    }

    [Fact]
    public void Every_sound_that_a_prefab_names_exists()
    {
        string[] naming = ["sound", "shotEvent", "landingSound", "ejectSoundEvent", "rechamberSoundEvent", "hurtSound"];
        var content = AssetStore.FindContent();
        using var bank = new SoundBank(new AssetStore(content));
        var faults =
            from file in Directory.EnumerateFiles(Path.Combine(content, "prefabs"), "*.xml", SearchOption.AllDirectories)
            from attribute in XDocument.Load(file).Descendants().Attributes()
            where naming.Contains(attribute.Name.LocalName) && attribute.Value != "" && !bank.Sounds.ContainsKey(attribute.Value)
            select $"{Path.GetFileName(file)}: there is no sound '{attribute.Value}'";
        Assert.Empty(faults);
    }

    // Either a name, or a choice: {enabled ? toggle_off : toggle_on}
    static IEnumerable<string> NamesIn(string value) => Choice().Match(value) is { Success: true } choice
        ? choice.Groups.Values.Skip(1).Select(group => group.Value)
        : [value];

    [GeneratedRegex(@"^\{.+\? (\w+) : (\w+)\}$")]
    private static partial Regex Choice();
}
