/*
 * Names the ways to shoot; Normal is the zero member.
 */
namespace Game.Domain.Definitions;

public enum ShootType
{
    Normal,
    Charge,
}
