/*
 * Passes the weapon tables and the lookup that WeaponsModel reads to the base handler, which does
 * the work.
 */
namespace Game.Domain.Weapons;

public readonly record struct InitialConfigureWeaponsCommand : ICommand;

sealed class InitialConfigureWeaponsCommandHandler(LookupCollection<WeaponDef> defs, GameData gameData)
    : InitialConfigureCommandHandler<InitialConfigureWeaponsCommand, WeaponDef, WeaponData>(defs, gameData.Weapons.Lookup);
