/*
 * Compares what the content folder holds with what is named in compiled code and in the content
 * files, in both directions. Names come from three sources: string literals read from the
 * assemblies' metadata, words matched in the files, and fields that the instructions of compiled
 * methods load. Each test builds a set of known names, and IsBuilt additionally accepts sounds and
 * texts whose names are put together from known parts. FindViews divides the view addresses by
 * whether anybody reads them, which two of the tests need.
 */
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Engine.Assets;
using Engine.Audio;
using Engine.ViewBinding;
using Engine.Widgets;
using Game.Domain;
using Game.Domain.Heroes;
using Game.ECS;
using Game.Tests.Sounds;
using Game.UI;
using Velmora;
using Velmora.Localization;
using Velmora.UI;

namespace Game.Tests;

/// <summary>Whatever is authored has somebody who asks for it, and whatever the code asks for is there. Names are found where they stand: in the code and in the other files.</summary>
[Trait("Checks", "Content")]
public sealed partial class ContentUseTests
{
    // Instructions of compiled code.
    const byte Call = 0x28;
    /// <summary>
    /// Each of these instructions is one byte followed by a token of four bytes. MembersUsed relies
    /// on that layout, so an instruction of another shape cannot simply be added.
    /// </summary>
    const byte CallVirtual = 0x6F;
    const byte LoadField = 0x7B;
    const byte LoadFieldAddress = 0x7C;
    const byte LoadStaticField = 0x7E;

    /// <summary>
    /// Only literals of these assemblies count as a use. An assembly that comes to name content has
    /// to be listed here.
    /// </summary>
    static readonly Assembly[] Code = [typeof(App).Assembly, typeof(CoreConstants).Assembly, typeof(SimulationInstaller).Assembly, typeof(UiConstants).Assembly];

    readonly string content = AssetStore.FindContent();
    readonly AssetStore assets = GameContent.Open();

    // A constant that nobody reads leaves no text in the compiled code. It may wait for its first user, and needs nothing until then.
    readonly HashSet<string> literals = [.. Code.SelectMany(Literals)];

    /// <summary>
    /// First throws if a page has no table for the key language.
    /// </summary>
    IEnumerable<string> Texts =>
        assets.Addresses("Localizations").SelectMany(address => assets.Load<LocalizationPage>(address).Tables.First(table => table.Lang == LocalizationService.KeyLanguage).Values);

    [Fact]
    public void Every_scene_and_prefab_has_a_user()
    {
        // An address must be named whole, in a file or in a literal. Unlike sounds and texts, it
        // is not accepted when built from parts.
        var named = NamesIn("prefabs", "scenes", "Configs").Concat(literals).ToHashSet();
        Faults.AssertNone(assets.Addresses("scenes").Concat(assets.Addresses("prefabs")).Where(address => !named.Contains(address)).Select(static address => $"content/{address}.xml: nobody asks for it"));
    }

    [Fact]
    public void Every_sound_has_a_user()
    {
        using var bank = new SoundBank(new AssetStore(content));
        // A sound that serves as the base of another, by from=, is in use even if nobody plays it
        // directly.
        var bases = Directory.EnumerateFiles(Path.Combine(content, "sounds")).SelectMany(file => BaseOfSound().Matches(File.ReadAllText(file))).Select(match => match.Groups[1].Value);
        // The rarities are added in lower case as possible endings, so that IsBuilt can accept a
        // sound named by a known beginning and a rarity.
        var rarities = Enum.GetNames<HeroRarity>().Select(rarity => rarity.ToLowerInvariant());
        string[] folders = ["prefabs", "scenes", "ui"];
        var asked = folders.SelectMany(folder => SoundNamesTests.FindNames(content, folder)).Select(named => named.Sound);
        var songs = Directory.EnumerateFiles(Path.Combine(content, "Configs"), "*.txt", SearchOption.AllDirectories).SelectMany(file => SongOfBattle().Matches(File.ReadAllText(file))).Select(match => match.Groups[1].Value);
        var named = asked.Concat(songs).Concat(bases).Concat(rarities).Concat(literals).ToHashSet();
        Faults.AssertNone(bank.Sounds.Keys.Where(sound => !named.Contains(sound) && !IsBuilt(sound, named)).Select(static sound => $"{Faults.PlaceOf("sounds", sound)}: nobody asks for the sound '{sound}'"));
    }

    [Fact]
    public void Every_text_has_a_user()
    {
        // Buttons have more labels to choose from than screens need.
        var labels = typeof(UiConstants.ButtonKeys).GetFields().Select(label => (string)label.GetRawConstantValue()!);
        // Names of enum members are included because a key may be built from a known beginning and
        // such a name.
        var named = labels.Concat(NamesIn("Configs", "scenes", "prefabs", "ui")).Concat(literals).Concat(Code.SelectMany(code => code.GetTypes().Where(type => type.IsEnum)).SelectMany(Enum.GetNames)).ToHashSet();
        foreach (var address in ViewAsset.AddressesIn(assets))
            named.UnionWith(assets.Load<ViewAsset>(address).LocalizationKeys);
        Faults.AssertNone(Texts.Where(text => !named.Contains(text) && !IsBuilt(text, named)).Select(static text => $"{Faults.PlaceOf("Localizations", text)}: nobody asks for the text '{text}'"));
    }

    // Widgets offer several looks. Whoever makes the next screen may choose one that no screen has yet.
    [Fact]
    public void Every_view_has_a_user_or_is_another_look_of_one_that_has()
    {
        var views = FindViews();
        var shown = views[true].Select(ClassOf).ToHashSet();
        // A view may also be there before the first widget that has a state for it.
        var types = Code.SelectMany(code => code.GetTypes()).ToList();
        // Collects the views derived from AutoView<> whose state type no class in these assemblies
        // fits. If the state type is itself a class from there, it fits itself, so the view is not
        // excused.
        var awaited = types
            .Where(type => type.BaseType is { IsGenericType: true } auto && auto.GetGenericTypeDefinition() == typeof(AutoView<>)
                && !types.Exists(state => state.IsClass && auto.GenericTypeArguments[0].IsAssignableFrom(state)))
            .Select(type => type.Name)
            .ToHashSet();
        // Reported are only views that nobody reads, that have a file, and whose class belongs
        // neither to a view in use nor to an awaited one.
        Faults.AssertNone(views[false].Intersect(assets.Addresses("ui")).Where(address => !shown.Contains(ClassOf(address)) && !awaited.Contains(ClassOf(address))).Select(static address => $"content/{address}.xml: nobody asks for it"));

        // Two files are looks of the same widget if their root elements carry the same class.
        string ClassOf(string address) => XDocument.Load(Path.Combine(content, address + ".xml")).Root!.Attribute("class")!.Value;
    }

    [Fact]
    public void Every_text_that_the_code_reads_is_written()
    {
        var texts = Texts.ToHashSet();
        var families = texts.Select(FamilyOf).OfType<string>().ToHashSet();
        // A literal is taken for a text key only if its family also occurs among the written
        // texts, which keeps unrelated constants out.
        var keys = literals.Where(key => FamilyOf(key) is { } family && families.Contains(family));
        // The beginning of a text is enough, since the code may append the rest.
        var missing = keys.Where(key => !texts.Any(text => text.StartsWith(key, StringComparison.Ordinal)));
        Faults.AssertNone(missing.Select(key => $"The code reads the text '{key}', which is not in content/Localizations{Suggestion.For(key, texts)}"));

        // Such as ALERT_NOTIFY_ of all texts that pass by themselves.
        static string? FamilyOf(string key) => Family().Match(key) is { Success: true } family ? family.Value : null;
    }

    [Fact]
    public void Every_address_that_the_code_reads_has_its_file()
    {
        string[] labels = ["prefabs", "ui", "scenes"];
        var known = labels.SelectMany(assets.Addresses).ToHashSet();
        // Addresses of views that nobody reads are left out, so a view may be named before its
        // file exists.
        var addresses = literals.Except(FindViews()[false]).Where(text => labels.Any(label => text.StartsWith(label + "/", StringComparison.Ordinal)));
        // A warm-up also names the beginnings of several.
        Faults.AssertNone(addresses.Where(address => !known.Any(file => file.StartsWith(address, StringComparison.Ordinal))).Select(address => $"The code reads '{address}', and there is no such file in content{Suggestion.For(address, known)}"));
    }

    // The addresses of all views that have a name in the code, by whether anybody reads it.
    ILookup<bool, string> FindViews()
    {
        // This test assembly is searched too, so a view that only a test reads counts as read.
        var read = FindFieldsRead(typeof(ContentUseTests).Assembly);
        var named = NamesIn("Configs").ToHashSet();
        // The class Views is appended to its nested classes, since it may hold references of its
        // own. Fields with the same address form one group, and one field that is read is enough
        // for all of them.
        return typeof(UiConstants.Views).GetNestedTypes().Append(typeof(UiConstants.Views))
            .SelectMany(family => family.GetFields())
            .Where(field => field.FieldType == typeof(WidgetViewReference))
            .GroupBy(field => ((WidgetViewReference)field.GetValue(null)!).Address)
            .ToLookup(references => named.Contains(references.Key) || references.Any(field => read.Contains((field.DeclaringType!.Name, field.Name))), references => references.Key);
    }

    // Such as "HERO_NAME_" and the key of a hero.
    static bool IsBuilt(string name, HashSet<string> named)
    {
        // Tries each split from the right, with at least two characters in the first part.
        // "HERO_NAME_Hero_Marta" passes at position 10 if "HERO_NAME_" and "Hero_Marta" are both
        // known. The first part may also be known with a "*" behind it, and the second may be a
        // whole number or, after a first part of at least four characters, be built itself.
        for (var at = name.Length - 1; at > 1; at--)
        {
            var (start, end) = (name[..at], name[at..]);
            if ((named.Contains(start) || named.Contains(start + "*")) && (named.Contains(end) || int.TryParse(end, out _) || (at > 3 && IsBuilt(end, named))))
                return true;
        }
        return false;
    }

    /// <summary>
    /// Comments and samples are cut out before the search, so a name that stands only there is no
    /// use.
    /// </summary>
    IEnumerable<string> NamesIn(params string[] folders) =>
        from folder in folders
        from file in Directory.EnumerateFiles(Path.Combine(content, folder), "*", SearchOption.AllDirectories)
        from Match name in Name().Matches(CommentOrSample().Replace(File.ReadAllText(file), ""))
        select name.Value.Trim();

    static IEnumerable<string> Literals(Assembly code)
    {
        using var file = new PEReader(File.OpenRead(code.Location));
        var reader = file.GetMetadataReader();
        // Starts at 1 because offset 0 of this heap holds the empty entry, and goes on until there
        // is no next handle. The reader stays open while the caller enumerates.
        for (var handle = MetadataTokens.UserStringHandle(1); !handle.IsNil; handle = reader.GetNextHandle(handle))
            yield return reader.GetUserString(handle);
    }

    /// <summary>The fields that the game or more code reads anywhere, each with the name of its class. What a property reads counts only if anybody reads the property.</summary>
    internal static HashSet<(string Type, string Name)> FindFieldsRead(params Assembly[] more)
    {
        var all = Code.Concat(more).ToList();
        // Goes through the code twice: first for the names of all called methods, then for field
        // reads, skipping getters that are not among them. The match is by name alone, so one call
        // of a get_Key keeps the getters of that name in all classes.
        var called = all.SelectMany(static code => MembersUsed(code, static _ => true, [Call, CallVirtual])).Select(static member => member.Name).ToHashSet();
        return [.. all.SelectMany(code => MembersUsed(code, method => !method.StartsWith("get_", StringComparison.Ordinal) || called.Contains(method), [LoadField, LoadFieldAddress, LoadStaticField]))];
    }

    static IEnumerable<(string Type, string Name)> MembersUsed(Assembly code, Func<string, bool> isMeant, byte[] instructions)
    {
        using var file = new PEReader(File.OpenRead(code.Location));
        var reader = file.GetMetadataReader();
        // Methods without a body, such as abstract ones, have the address 0 and are skipped. The
        // bytes are not decoded but tried at each position, so an operand may pass for an
        // instruction. That can only add a name, never miss one of the wanted instructions. The
        // loop stops where four bytes of operand no longer fit.
        foreach (var method in reader.MethodDefinitions.Select(reader.GetMethodDefinition))
            if (method.RelativeVirtualAddress != 0 && isMeant(reader.GetString(method.Name)) && file.GetMethodBody(method.RelativeVirtualAddress).GetILBytes() is { } body)
                for (var at = 0; at < body.Length - 4; at++)
                    if (instructions.Contains(body[at]) && NameOf(reader, BitConverter.ToInt32(body, at + 1)) is { } name)
                        yield return name;
    }

    // The bytes may be something else that looks like a member.
    static (string Type, string Name)? NameOf(MetadataReader reader, int token)
    {
        const int FieldTable = 0x04;
        const int MethodTable = 0x06;
        const int MemberTable = 0x0A;
        // The highest byte of a token names the table and the lower 24 bits the row, counted from
        // 1: 0x04000012 is row 18 of the fields. The row is checked against the size of the table
        // because the token may be made of unrelated bytes.
        var row = token & 0xFFFFFF;
        if (token >> 24 == FieldTable && row > 0 && row <= reader.FieldDefinitions.Count)
        {
            var field = reader.GetFieldDefinition(MetadataTokens.FieldDefinitionHandle(row));
            return (reader.GetString(reader.GetTypeDefinition(field.GetDeclaringType()).Name), reader.GetString(field.Name));
        }
        if (token >> 24 == MethodTable && row > 0 && row <= reader.MethodDefinitions.Count)
        {
            var method = reader.GetMethodDefinition(MetadataTokens.MethodDefinitionHandle(row));
            return (reader.GetString(reader.GetTypeDefinition(method.GetDeclaringType()).Name), reader.GetString(method.Name));
        }
        if (token >> 24 == MemberTable && row > 0 && row <= reader.MemberReferences.Count)
        {
            var member = reader.GetMemberReference(MetadataTokens.MemberReferenceHandle(row));
            // Generic classes have no name here.
            return (member.Parent.Kind == HandleKind.TypeReference ? reader.GetString(reader.GetTypeReference((TypeReferenceHandle)member.Parent).Name) : "", reader.GetString(member.Name));
        }
        return null;
    }

    /// <summary>
    /// Two words in capitals, each with its underscore, and at least one character after them.
    /// "HERO_NAME_Hero_Marta" gives "HERO_NAME_", while "HERO_NAME_" alone and "HEROES_WELCOME"
    /// give nothing.
    /// </summary>
    [GeneratedRegex("^[A-Z]+_[A-Z]+_(?=.)")]
    private static partial Regex Family();

    [GeneratedRegex(@"\bfrom=(\w+)")]
    private static partial Regex BaseOfSound();

    [GeneratedRegex(@"^battle_music: ""(\w+)""", RegexOptions.Multiline)]
    private static partial Regex SongOfBattle();

    /// <summary>
    /// Slashes, dots, apostrophes and spaces belong to a name, so a whole address or a phrase is
    /// one match. Trailing spaces are trimmed by the caller.
    /// </summary>
    [GeneratedRegex(@"[\w/$][\w/$.' ]*")]
    private static partial Regex Name();

    /// <summary>
    /// The dot crosses lines only inside the first group, so a # comment ends with its line. The
    /// sample that closes itself is tried before the paired form, which would otherwise swallow
    /// everything up to a later closing tag.
    /// </summary>
    [GeneratedRegex(@"(?s:<!--.*?-->|<sample[^>]*/>|<sample.*?</sample>)|^\s*#.*$", RegexOptions.Multiline)]
    private static partial Regex CommentOrSample();
}
