using Engine.Assets;
using Engine.Audio.Music;
using Engine.Audio.Synth;

namespace Engine.Audio.Recipes;

/// <summary>All sounds of a game.</summary>
// category weapon loud=-18 variants=4           what its sounds share
// weapon rifle_shot db=2                        opens a sound of that category
//   noise decay=12ms hp=1.2k                    a layer
//   mix room=street:.25                         what happens to the sum of the layers
// weapon far_rifle_shot from=rifle_shot tune=2  a relative
// instrument kick                               plays the notes of songs
// song hub category=music bpm=92                the rest of its page belongs to it
// song hub_at_night from=hub bpm=80             a variation: it changes only what its page names
sealed class RecipeBook
{
    readonly Dictionary<string, SoundCategory> categories = [];
    readonly Dictionary<string, Patch> instruments = [];
    readonly Dictionary<string, List<RecipeLine>> written = [];
    readonly Dictionary<string, Sound> sounds = [];
    readonly List<string> faults = [];

    public RecipeBook(IReadOnlyList<RecipePage> pages)
    {
        var blocks = pages.Where(page => !page.IsSong).SelectMany(page => page.Blocks).ToArray();
        Read(blocks.Where(block => block.Header.Word == "category"), AddCategory);
        Read(blocks.Where(block => block.Header.Word == "instrument"), AddInstrument);
        // In the order in which they are written, so that a sound finds its model above it also in another category.
        Read(blocks.Where(block => block.Header.Word is not ("category" or "instrument")), AddEffect);
        Read(pages.Where(static page => page.IsSong).OrderBy(static page => page.Blocks[0].Header.Setting("from", "") != ""), AddSong);
    }

    public IReadOnlyDictionary<string, Sound> Sounds => sounds;

    /// <summary>What is wrong in the pages. A sound with a fault is left out.</summary>
    public IReadOnlyList<string> Faults => faults;

    void Read<T>(IEnumerable<T> recipes, Action<T> add)
    {
        foreach (var recipe in recipes)
            try
            {
                add(recipe);
            }
            catch (ContentException exception)
            {
                faults.Add(exception.Message);
            }
    }

    void AddCategory(RecipeBlock block)
    {
        categories[block.Header.Name] = new SoundCategory(block.Header, order: categories.Count);
        if (block.Lines.Count > 0)
            throw block.Lines[0].Fault("a category has no layers; a sound's header is missing above");
    }

    void AddInstrument(RecipeBlock block)
    {
        instruments[block.Header.Name] = new Patch(Inherit(block));
        block.Header.Finish();
    }

    void AddEffect(RecipeBlock block)
    {
        var category = FindCategory(block.Header.Word, block.Header);
        Add(block.Header, category, new SoundRecipe(block.Header, Inherit(block), category));
    }

    void AddSong(RecipePage page)
    {
        var header = page.Blocks[0].Header;
        var category = FindCategory(header.Setting("category", "music"), header);
        var model = header.Setting("from", "") is { Length: > 0 } name ? FindSong(name, header) : null;
        Add(header, category, new Song(page.Blocks, instruments, model));
    }

    void Add(RecipeLine header, SoundCategory category, IRecipe recipe)
    {
        if (!sounds.TryAdd(header.Name, new Sound(header.Name, category, recipe)))
            throw header.Fault($"there is a sound '{header.Name}' already");
    }

    Song FindSong(string name, RecipeLine line) =>
        sounds.GetValueOrDefault(name)?.Recipe as Song ?? throw line.Fault($"there is no song '{name}'{Suggestion.For(name, sounds.Keys)}");

    SoundCategory FindCategory(string name, RecipeLine line) =>
        categories.GetValueOrDefault(name) ?? throw line.Fault($"there is no category '{name}'{Suggestion.For(name, categories.Keys)}");

    // A relative begins with the lines of its model and adds its own.
    List<RecipeLine> Inherit(RecipeBlock block)
    {
        var model = block.Header.Setting("from", "");
        if (model != "" && !written.ContainsKey(model))
            throw block.Header.Fault($"there is no sound '{model}' above{Suggestion.For(model, written.Keys)}");
        return written[block.Header.Name] = model == "" ? block.Lines : [.. written[model], .. block.Lines];
    }
}
