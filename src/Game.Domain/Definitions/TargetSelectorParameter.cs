/*
 * Names what a selector goes by; None is the default.
 */
namespace Game.Domain.Definitions;

public enum TargetSelectorParameter
{
    None,
    Health,
    Damage,
}
