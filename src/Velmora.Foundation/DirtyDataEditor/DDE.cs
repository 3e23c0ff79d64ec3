namespace Velmora.DirtyDataEditor;

/// <summary>Constants for the declarations of definition records.</summary>
public static class DDE
{
    /// <summary>The default of a list, dictionary or record that is empty, not missing, when the table leaves it out.</summary>
    public const string Empty = "__$$$DDE$$$__Empty";
}
