using Velmora.DirtyDataEditor;

namespace Velmora.Notifications;

/// <summary>A notification that the game can send.</summary>
[DDEObject]
public sealed class GameNotificationDef
{
    /// <summary>What the game calls it; its texts are named after it.</summary>
    [DDE("key")] public string key = null!;

    /// <summary>Whether it is ever sent.</summary>
    [DDE("enabled", true)] public bool enabled;

    /// <summary>The kind of notifications to which it belongs. The player can switch off each kind.</summary>
    [DDE("channel")] public string channel = null!;

    /// <summary>Its number in the system. Of two notifications with the same one, the later replaces the earlier.</summary>
    [DDE("id")] public int id;

    /// <summary>A picture in the line of the system, if it has one.</summary>
    [DDE("small_icon", "")] public string smallIcon = "";

    /// <summary>A picture beside the text, if it has one.</summary>
    [DDE("large_icon", "")] public string largeIcon = "";
}
