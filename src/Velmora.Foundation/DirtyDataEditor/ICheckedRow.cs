namespace Velmora.DirtyDataEditor;

/// <summary>A row of a table that must keep more rules than its columns have.</summary>
public interface ICheckedRow
{
    /// <summary>What is wrong with the row. The game is played without a faulty one.</summary>
    string? Fault { get; }
}
