using Velmora.DirtyDataEditor;

namespace Velmora;

/// <summary>What was wrong in the tables when this run read them.</summary>
public sealed class DefinitionFaults(IReadOnlyList<DirtyDataError> errors)
{
    /// <summary>Whether a row that the tables lack may be one that could not be read. Nothing saved must be removed for its sake then.</summary>
    public bool Any => errors.Count > 0;
}
