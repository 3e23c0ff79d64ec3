using Engine.Audio.Synth;

namespace Engine.Audio.Recipes;

/// A sound as text: an effect or a song.
interface IRecipe
{
    /// Everything written that shapes the sound.
    string Text { get; }

    int Variants { get; }

    /// How far apart the pitches of the variants are.
    float Vary { get; }

    /// Whether the variants are the steps of a figure that climbs with each repetition.
    bool Climbs { get; }

    bool Loops { get; }

    /// Whether it is too long to be held in memory.
    bool IsLong { get; }

    /// Whether the second of two recordings is silent in every other round.
    bool ExtraRests { get; }

    /// Makes one variant. A song may give two recordings that run in step.
    Recording[] Render(int variant);
}
