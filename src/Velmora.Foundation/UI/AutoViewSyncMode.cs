namespace Velmora.UI;

/// <summary>When a variable of a view takes a new value.</summary>
public enum AutoViewSyncMode
{
    /// <summary>Whenever something changed that the value depends on.</summary>
    Auto,

    /// <summary>When the view gets its state, and when a sequence or code asks for it.</summary>
    Once,
}
