using Engine.Audio.Recipes;
using Engine.Audio.Synth;

namespace Engine.Audio;

/// <summary>A sound by its name. It has one or more recordings, so that it never rattles.</summary>
public sealed class Sound
{
    // A figure that climbs begins again after a pause of this many milliseconds.
    const int Pause = 1200;

    readonly SoundClip[] clips;
    Dice dice;
    int last = -1;
    long lastTime;

    internal Sound(string name, SoundCategory category, IRecipe recipe)
    {
        (Name, Category, Recipe) = (name, category, recipe);
        clips = [.. Enumerable.Range(0, recipe.Variants).Select(_ => new SoundClip(this))];
        dice = new Dice(name, 0);
    }

    /// <summary>What the game calls the sound.</summary>
    public string Name { get; }

    /// <summary>Its recordings.</summary>
    public IReadOnlyList<SoundClip> Clips => clips;

    internal SoundCategory Category { get; }

    internal IRecipe Recipe { get; }

    /// <summary>The recording to play next: any but the last one, each equally often. A figure climbs with each quick repetition instead.</summary>
    public SoundClip NextClip()
    {
        var now = Environment.TickCount64;
        if (Recipe.Climbs)
            last = now - lastTime > Pause ? 0 : Math.Min(last + 1, clips.Length - 1);
        else if (clips.Length > 1)
            last = (last + 1 + (int)(dice.Next() * (clips.Length - 1))) % clips.Length;
        else
            last = 0;
        lastTime = now;
        return clips[last];
    }

    /// <inheritdoc/>
    public override string ToString() => Name;
}
