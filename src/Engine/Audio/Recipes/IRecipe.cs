using Engine.Audio.Synth;

namespace Engine.Audio.Recipes;

/// <summary>A sound as text: an effect or a song.</summary>
interface IRecipe
{
    /// <summary>Everything written that shapes the sound.</summary>
    string Text { get; }

    int Variants { get; }

    /// <summary>How far apart the pitches of the variants are.</summary>
    float Vary { get; }

    /// <summary>Whether the variants are the steps of a figure that climbs with each repetition.</summary>
    bool Climbs { get; }

    bool Loops { get; }

    /// <summary>Whether it is too long to be held in memory.</summary>
    bool IsLong { get; }

    /// <summary>Whether the second of two recordings is silent in every other round.</summary>
    bool ExtraRests { get; }

    /// <summary>Makes one variant. A song may give two recordings that run in step.</summary>
    Recording[] Render(int variant);
}
