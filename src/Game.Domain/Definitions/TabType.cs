/*
 * Names the two kinds of tab; Primary is zero.
 */
namespace Game.Domain.Definitions;

public enum TabType
{
    Primary,
    Secondary,
}
