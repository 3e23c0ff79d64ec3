/*
 * Gives a weapon a saved node with no named children.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class WeaponData(UdArgs args) : UdObject(args);
