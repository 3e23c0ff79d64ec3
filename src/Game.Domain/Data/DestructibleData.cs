/*
 * Saved entry of a destructible, with no fields of its own.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class DestructibleData(UdArgs args) : UdObject(args);
