using static Game.Domain.CoreConstants.Buffs;

namespace Game.Domain.Buffs;

/// <summary>The names by which formulas ask what kind of hero carries a buff: "is_SMG", "is_Tank".</summary>
static class TargetKinds
{
    static readonly Dictionary<string, string> WeaponTypes = Enum.GetNames<WeaponType>().ToDictionary(BuffVariables.HasWeaponName);
    static readonly Dictionary<string, string> Roles = Enum.GetNames<HeroRole>().ToDictionary(BuffVariables.HasRole);

    /// <summary>What a name stands for, if it is one of these: 1 or 0.</summary>
    public static Func<BigDouble>? FindVariable(string name, Func<string?> getWeaponType, Func<string?> getRole)
    {
        if (WeaponTypes.TryGetValue(name, out var weaponType))
            return () => getWeaponType() == weaponType ? 1 : 0;
        if (Roles.TryGetValue(name, out var role))
            return () => getRole() == role ? 1 : 0;
        return null;
    }
}
