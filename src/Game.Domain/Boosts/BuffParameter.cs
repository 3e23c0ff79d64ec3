/*
 * Names the numbers of a buff itself that boosts change.
 */
namespace Game.Domain.Boosts;

public enum BuffParameter
{
    BuffMaxStack,
    BuffRefreshOnStack,
    BuffMaxDuration,
    BuffTauntRating,
}
