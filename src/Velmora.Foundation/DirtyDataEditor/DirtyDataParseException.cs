namespace Velmora.DirtyDataEditor;

/// <summary>A text can't be read as the value or record that is expected.</summary>
public sealed class DirtyDataParseException(string message, string key = "", Exception? cause = null) : Exception(message, cause)
{
    /// <summary>The property at fault; empty when it is no single one.</summary>
    public string Key => key;
}
