/*
 * Orders distances from near to far, for weapons and for the ranges that spawn rules prefer.
 */
namespace Game.Domain.Definitions;

public enum WeaponRange
{
    Near,
    Mid,
    Far,
}
