namespace Engine.Audio.Synth;

/// <summary>What a layer is asked to play. Effects play one endless note; music sets height, length and force.</summary>
readonly record struct Note(float Hz, float Seconds = float.PositiveInfinity, float Force = 1, float Shift = 1, float Stretch = 1);
