namespace Game.Domain.Items;

/// <summary>Marked items were taken apart.</summary>
public readonly record struct DestroyItemsEvent;
