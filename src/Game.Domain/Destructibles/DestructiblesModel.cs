/*
 * Gives access by key to the destructibles, joining their table rows with the records kept in
 * GameData.
 */
namespace Game.Domain.Destructibles;

public sealed class DestructiblesModel(Lifetime lifetime, LookupCollection<DestructibleDef> defs, GameData gameData)
    : KeyedSingleInstanceModel<DestructibleDef, DestructibleData, DestructibleModel>(lifetime, defs, gameData.Destructibles.Lookup);
