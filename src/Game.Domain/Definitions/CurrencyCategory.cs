/*
 * Sorts currencies; None comes first, so it is the enum's zero value, and CurrencyDef's default.
 */
namespace Game.Domain.Definitions;

public enum CurrencyCategory
{
    None,
    Primary,
    Secondary,
    HeroCopy,
    MasterCoin,
}
