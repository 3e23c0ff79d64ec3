namespace Game.Domain.Items;

/// The kinds of equipment that there are.
public sealed class SharedItemsModel(Lifetime lifetime, LookupCollection<ItemDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<ItemDef, SharedItemData, SharedItemModel>(lifetime, defs, gameData.SharedItems.Lookup);
