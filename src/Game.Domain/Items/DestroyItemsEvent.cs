namespace Game.Domain.Items;

/// Marked items were taken apart.
public readonly record struct DestroyItemsEvent;
