namespace Game.Domain.Stats;

/// <summary>The stats that an item has by chance.</summary>
static class RandomStats
{
    /// <summary>Adds this many of them to an item. The same one may come twice.</summary>
    public static void Create(CommandContext context, LookupCollection<StatDef> defs, string itemGuid, int count)
    {
        var candidates = defs.Items.FindAll(static def => def.statType == StatTypes.Item);
        for (var i = 0; i < count; i++)
            context.Execute(new CreateConfigureItemStatCommand(candidates[RandomUtils.Source.Next(candidates.Count)].key, itemGuid, i));
    }
}
