using Velmora.Collections;
using Velmora.UserData;

namespace Velmora;

/// <summary>Gives every row of a table its saved record. Records that exist already stay as they are, also those of rows that were taken out.</summary>
public abstract class InitialConfigureCommandHandler<TCommand, TDef, TData>(LookupCollection<TDef> defs, UdDict<TData> records) : ICommandHandler<TCommand>
    where TCommand : struct, ICommand
    where TData : UdObject
{
    /// <inheritdoc/>
    public virtual void Execute(CommandContext context, TCommand command)
    {
        foreach (var (key, def) in defs)
        {
            var record = records.GetOrCreate(key, out var created);
            if (created)
                SetUp(def, record);
        }
    }

    /// <summary>Fills a new record with what it does not begin at zero.</summary>
    protected virtual void SetUp(TDef def, TData record) { }
}
