using Engine.Assets;
using Engine.Audio.Mixing;
using Engine.Audio.Recipes;
using Engine.Audio.Synth;
using Engine.Hosting;

namespace Engine.Audio;

/// <summary>All sounds of a game. They are made of their recipes in the background, and kept on disk for the next start.</summary>
public sealed class SoundBank : IDisposable
{
    const string Label = "sounds";

    // More would take the cores from the game's own start.
    const int MostWorkers = 3;

    readonly Task<RecipeBook> book;
    readonly SoundCache? cache;
    readonly Lock access = new();
    readonly List<Sound> effects = [];
    readonly List<Sound> songs = [];
    int unfinished;
    volatile bool isComplete, isDisposed, hasRendered;

    /// <summary>Reads the recipes. Without a cache folder everything is made anew each time, and kept in memory.</summary>
    public SoundBank(AssetStore assets, string? cacheFolder = null)
    {
        assets.Register(RecipePage.Read);
        var pages = assets.Addresses(Label).Select(assets.Load<RecipePage>).ToArray();
        book = Task.Run(() => new RecipeBook(pages));
        cache = cacheFolder == null ? null : new SoundCache(cacheFolder);
    }

    /// <summary>The sounds by name.</summary>
    public IReadOnlyDictionary<string, Sound> Sounds => book.Result.Sounds;

    /// <summary>What is wrong in the recipes. Sounds with a fault are left out.</summary>
    public IReadOnlyList<string> Faults => book.Result.Faults;

    /// <summary>Whether all sounds have been made.</summary>
    public bool IsComplete => isComplete;

    /// <summary>Whether the recipes have been read. Until then a frame should not ask for sounds, or it would wait.</summary>
    public bool IsRead => book.IsCompleted;

    /// <summary>Begins to make the sounds. Only a game that can be heard needs them.</summary>
    public void Start() => StartWorker(Begin);

    /// <summary>Stops making sounds.</summary>
    public void Dispose() => isDisposed = true;

    /// <summary>Has a sound made next. False when nobody makes any.</summary>
    internal bool Hurry(Sound sound)
    {
        lock (access)
        {
            var queue = QueueOf(sound);
            if (queue.Remove(sound))
                queue.Add(sound);
            return unfinished > 0;
        }
    }

    void Begin()
    {
        foreach (var fault in Faults)
            Log.Error(fault);
        lock (access)
        {
            foreach (var sound in Sounds.Values.OrderBy(sound => sound.Category.Order).Reverse())
                QueueOf(sound).Add(sound); // what stands last is made first
            unfinished = Sounds.Count;
        }
        for (var i = 1; i < Math.Clamp(Environment.ProcessorCount / 2, 1, MostWorkers); i++)
            StartWorker(() => Work(effects));
        StartWorker(() => Work(songs));
        Work(effects);
    }

    // A song takes seconds. It has a worker of its own, so that no button has to wait for it.
    List<Sound> QueueOf(Sound sound) => sound.Recipe.IsLong ? songs : effects;

    static void StartWorker(ThreadStart work) =>
        new Thread(work) { Name = "Sounds", IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();

    void Work(List<Sound> queue)
    {
        while (!isDisposed && Take(queue) is { } sound)
        {
            try
            {
                Make(sound);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, $"The sound '{sound}' could not be made");
            }
            if (Interlocked.Decrement(ref unfinished) == 0)
                Finish();
        }
    }

    Sound? Take(List<Sound> queue)
    {
        lock (access)
        {
            if (queue.Count == 0)
                return null;
            var sound = queue[^1];
            queue.RemoveAt(queue.Count - 1);
            return sound;
        }
    }

    void Make(Sound sound)
    {
        var made = cache?.Load(sound);
        if (made == null)
        {
            made = Render(sound);
            hasRendered = true;
            // Two songs at once would take twice as much memory: the first must be gone before the next begins.
            if (sound.Recipe.IsLong)
                GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        }
        for (var i = 0; i < made.Length; i++)
            sound.Clips[i].Samples = made[i];
    }

    Samples[] Render(Sound sound)
    {
        HeldSamples[] fresh = [.. Enumerable.Range(0, sound.Clips.Count).Select(variant => HeldSamples.Of(sound.Recipe.Render(variant)))];
        cache?.Save(sound, fresh);
        // A long piece need not stay in memory once it lies on disk.
        return sound.Recipe.IsLong ? cache?.Load(sound) ?? fresh : fresh;
    }

    void Finish()
    {
        cache?.Clean(Sounds.Values);
        Scratch.Forget();
        // A game that allocates next to nothing hardly ever collects garbage, so it would keep the memory that the rendering took.
        if (hasRendered)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
        isComplete = true;
    }
}
