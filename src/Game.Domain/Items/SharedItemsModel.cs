namespace Game.Domain.Items;

/// <summary>The kinds of equipment that there are.</summary>
public sealed class SharedItemsModel(Lifetime lifetime, LookupCollection<ItemDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<ItemDef, SharedItemData, SharedItemModel>(lifetime, defs, gameData.SharedItems.Lookup);
