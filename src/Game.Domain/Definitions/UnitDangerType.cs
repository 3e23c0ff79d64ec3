/*
 * Grades units for UnitDef.dangerType, from ordinary ones to raid bosses.
 */
namespace Game.Domain.Definitions;

public enum UnitDangerType
{
    Normal,
    Miniboss,
    Raidboss,
}
