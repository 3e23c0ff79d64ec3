using System.Reflection;
using Velmora.DirtyDataEditor;

namespace Game.Domain.Boosts;

/// How descriptions name parameters: "HeroMaxHealth" is "max health", as in the tables.
public static class DescriptionArgs
{
    static readonly Type[] Sets = [typeof(HeroBoostsDef), typeof(UnitBoostsDef), typeof(AbilityBoostsDef), typeof(BuffBoostsDef), typeof(WeaponBoostsDef)];

    public static readonly Dictionary<string, string> Mapping = Sets.SelectMany(static set => set.GetFields()).ToDictionary(
        static field => field.GetCustomAttribute<ParameterAttribute>()!.Parameter.ToString()!,
        static field => field.GetCustomAttribute<DDEAttribute>()!.Key.Replace('_', ' '));
}
