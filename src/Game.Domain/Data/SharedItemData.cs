/*
 * Gives a shared item a saved node without children of its own.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class SharedItemData(UdArgs args) : UdObject(args);
