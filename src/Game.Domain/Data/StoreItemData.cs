/*
 * Gives a store item a saved node with no children declared.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class StoreItemData(UdArgs args) : UdObject(args);
