/*
 * Tells units on the ground from flying ones for UnitDef.type.
 */
namespace Game.Domain.Definitions;

public enum UnitType
{
    Ground,
    Flying,
}
