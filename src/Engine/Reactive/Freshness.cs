namespace Engine.Reactive;

// How far a computation can be trusted. The order counts: it only rises until the next run.
enum Freshness : byte
{
    Fresh,

    // It has no value yet, runs now, or failed. Its readers don't know of any change.
    Unknown,

    // Something further up changed. Whether that matters shows when the values between are read.
    Doubtful,

    // Something that it read itself changed.
    Stale,

    // Its lifetime is over.
    Ended,
}
