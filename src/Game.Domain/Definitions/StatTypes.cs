/*
 * Names two kinds of stat; ItemBase is the zero member.
 */
namespace Game.Domain.Definitions;

public enum StatTypes
{
    ItemBase,
    Item,
}
