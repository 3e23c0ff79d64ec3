/*
 * Names the item slots, numbered from Head at 0 to Shoes at 3.
 */
namespace Game.Domain.Definitions;

public enum SlotType
{
    Head,
    Body,
    Legs,
    Shoes,
}
