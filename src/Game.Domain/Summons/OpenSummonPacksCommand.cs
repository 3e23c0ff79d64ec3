using Velmora.DropSystem;

namespace Game.Domain.Summons;

/// <summary>Opens the packs of a summon, ten at most, and queues all that was in them as one reward. Whatever happens afterwards, nothing paid gets lost.</summary>
public readonly record struct OpenSummonPacksCommand(string SummonKey) : ICommand<IReadOnlyList<SummonDropInfo>>;

sealed class OpenSummonPacksCommandHandler(SummonsModel summons) : ICommandHandler<OpenSummonPacksCommand, IReadOnlyList<SummonDropInfo>>
{
    const string Source = CoreConstants.Summons.SUMMON_DROP_SOURCE;

    public IReadOnlyList<SummonDropInfo> Execute(CommandContext context, OpenSummonPacksCommand command)
    {
        var opened = new List<SummonDropInfo>();
        var count = Math.Min(summons.Get(command.SummonKey).PurchasedCount, CoreConstants.Summons.MAX_PACK_SIZE);
        while (opened.Count < count && context.Execute(new OpenSummonCommand(command.SummonKey), default(SummonDropInfo)) is var info && !info.Drop.IsNone())
            opened.Add(info);

        if (opened.Count > 0)
        {
            var box = Drop.LootBox(CoreConstants.DropTypes.LOOTBOX, command.SummonKey, [.. opened.Select(static info => info.Drop)]);
            context.Execute(new QueueDropCommand(box, DropSourceType.InGame, Source, Source));
        }
        return opened;
    }
}
