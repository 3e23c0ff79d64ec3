namespace Engine.Audio.Synth;

/// Which part of a sound a filter lets through.
enum FilterKind
{
    Low,
    High,
    Band,
}
