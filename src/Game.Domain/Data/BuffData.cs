/*
 * Saved entry of a buff, with no fields of its own.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class BuffData(UdArgs args) : UdObject(args);
