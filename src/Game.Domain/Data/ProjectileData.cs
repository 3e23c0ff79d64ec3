/*
 * Gives a projectile a saved node with no named children.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class ProjectileData(UdArgs args) : UdObject(args);
