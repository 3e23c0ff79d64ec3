/*
 * Applies the current location's boosts to a living enemy, then fills its health. An unknown guid
 * does nothing.
 */
using Game.Domain.Boosts;
using Game.Domain.Locations;

namespace Game.Domain.Units;

/// <summary>Makes a new enemy as strong as the location demands, and heals it.</summary>
public readonly record struct SetupLocationUnitScalingCommand(string Guid) : ICommand;

sealed class SetupLocationUnitScalingCommandHandler(AliveUnitsModel aliveUnits, LocationsScalingModel scalings)
    : ICommandHandler<SetupLocationUnitScalingCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, SetupLocationUnitScalingCommand command)
    {
        if (!aliveUnits.TryGetByGuid(command.Guid, out var unit))
            return;
        if (scalings.Current is { } scaling)
        {
            // Bound to the unit's own lifetime, so the boost ends with the unit.
            unit.RegisterBoost(unit.Lifetime, scaling.UnitStatsTemplate.upgrades, scaling.Ctx, BoostInfos.LocationScaling);
            if (unit.IsBoss)
                unit.BossMultiplier = scaling.Location.BossCoef;
        }
        // Must come after the boosts, which can change MaxHealth. It also runs when no scaling is
        // active.
        unit.CurrentHealth = unit.MaxHealth;
    }
}
