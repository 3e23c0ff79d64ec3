namespace Velmora.UserData;

/// <summary>What reading a document gave.</summary>
public enum UdDocumentState
{
    /// <summary>No records: the game is a new one.</summary>
    Empty,

    /// <summary>Records that fail the check. The file was damaged or changed by hand.</summary>
    Damaged,

    /// <summary>All that was written.</summary>
    Intact,
}
