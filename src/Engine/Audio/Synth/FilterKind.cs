namespace Engine.Audio.Synth;

/// <summary>Which part of a sound a filter lets through.</summary>
enum FilterKind
{
    Low,
    High,
    Band,
}
