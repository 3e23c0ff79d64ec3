namespace Velmora.DropSystem;

/// <summary>What a table says gives no reward.</summary>
public sealed class NoDropException(DropDef def) : Exception($"No drop at '{def.GetType().Name}'");
