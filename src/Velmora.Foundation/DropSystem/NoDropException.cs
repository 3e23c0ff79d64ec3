namespace Velmora.DropSystem;

/// <summary>Nothing in this game uses it. What a table says gives no reward.</summary>
public sealed class NoDropException(DropDef def) : Exception($"No drop at '{def.GetType().Name}'");
