namespace Velmora;

/// <summary>Whether anything was wrong in the tables when this run read them.</summary>
/// <param name="Any">A row that the tables lack may be one that could not be read. Nothing saved must be removed for its sake then.</param>
public sealed record DefinitionFaults(bool Any);
