/*
 * Names the one number of a currency that boosts change.
 */
namespace Game.Domain.Boosts;

public enum CurrencyParameter
{
    MaxAmount,
}
