using Engine.Ecs;
using Engine.Hosting;
using Game.Domain.Boosts;
using Game.Domain.Buffs;
using Velmora.Boosts;

namespace Game.Domain.Abilities;

/// <summary>The numbers that the text of an ability shows, in the order in which it counts them.</summary>
public static class AbilityArguments
{
    /// <summary>Works out the numbers at a level of the skill. Too slow for every frame: it runs commands that set up the previews of buffs.</summary>
    public static List<BoostItemInfo> Find(World world, BuffsModel buffs, AbilityModel ability, int lvl)
    {
        ability.PreviewLvlIncrement = lvl - ability.Lvl;
        try
        {
            var numbers = FindAll(world, buffs, ability).DistinctBy(static number => number.StatKey).ToList();
            return [.. ability.Def.descriptionArgs.SelectMany(name => Select(numbers, name))];
        }
        finally
        {
            ability.PreviewLvlIncrement = 0;
        }
    }

    // The numbers of the ability, of the buffs that it gives, and of their effects.
    static IEnumerable<BoostItemInfo> FindAll(World world, BuffsModel buffsModel, AbilityModel ability)
    {
        BuffModel[] buffs = [.. new[] { ability.HeroBuff, ability.UnitBuff, ability.ProjectileBuff }.OfType<string>().Select(buffsModel.Get)];
        BuffModifierPreviewModel[] modifiers = [.. buffsModel.Values.SelectMany(static buff => buff.Modifiers).Where(modifier => modifier.Def.abilityKey == ability.Key)];
        foreach (var modifier in modifiers)
            modifier.PreviewLvl = ability.PreviewLvl;
        foreach (var buffKey in buffs.Select(static buff => buff.Key).Union(modifiers.Select(static modifier => modifier.Def.buffKey)))
        {
            // An ability may give several stacks of a buff at once: the text shows what they do together.
            buffsModel.Get(buffKey).Stacks = BigDouble.Max(1, ability.PreviewBoosts.GetValue(AbilityParameter.AbilityBuffStacks));
            world.Execute(new ConfigurePreviewBuffBySkillCommand(buffKey, ability.Guid));
        }

        return
        [
            .. Build(ability.PreviewBoosts),
            .. Build(ability.PreviewBuffBoosts),
            .. buffs.SelectMany(static buff => Build(buff.BuffBoostPreview)),
            .. modifiers.SelectMany(static modifier => Build(modifier.HeroesBoostPreview).Concat(Build(modifier.WeaponsBoostPreview)).Concat(Build(modifier.UnitsBoostPreview))),
        ];
    }

    static IEnumerable<BoostItemInfo> Build<TKey>(BoostCollection<TKey> boosts) where TKey : struct, Enum =>
        BoostItemInfo.Build(boosts.GetOutputType, static number => number.Item.Value != 0, boosts);

    static IEnumerable<BoostItemInfo> Select(List<BoostItemInfo> numbers, string name)
    {
        var named = numbers.FindAll(number => DescriptionArgs.Mapping.GetValueOrDefault(number.StatKey) == name);
        if (named.Count == 0)
            Log.Warning("Not found description arg " + name);
        return named;
    }
}
