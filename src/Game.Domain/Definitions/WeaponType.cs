/*
 * Numbers weapon types from 1 to 7, so 0 matches none.
 */
namespace Game.Domain.Definitions;

public enum WeaponType
{
    SMG = 1,
    MG,
    AR,
    SG,
    SR,
    RL,
    HGP,
}
