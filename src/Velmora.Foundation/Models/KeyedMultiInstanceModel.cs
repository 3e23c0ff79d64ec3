using System.Diagnostics.CodeAnalysis;
using Engine.Reactive;
using Velmora.Collections;
using Velmora.UserData;

namespace Velmora;

/// <summary>Models with any number of records for each definition; each record is saved under an id of its own.</summary>
public abstract class KeyedMultiInstanceModel<TDef, TData, TModel>(
    Lifetime lifetime, LookupCollection<TDef> defs, UdDict<TData> data, Func<TData, string> keySelector)
    : KeyedModelBase<TDef, TData, TModel>(lifetime, defs, data, keySelector)
    where TDef : class
    where TData : UdObject
    where TModel : Model<TDef, TData>
{
    /// <summary>The model of a record, if there is one.</summary>
    public bool TryGetByGuid(string guid, [NotNullWhen(true)] out TModel? model) => TryGetBySavedKey(guid, out model);

    /// <summary>The model of a record; a missing one is an error.</summary>
    public TModel GetByGuid(string guid) =>
        TryGetByGuid(guid, out var model) ? model : throw new InvalidOperationException($"Model of type {typeof(TModel).Name} with guid '{guid}' not exists");

    /// <summary>All models of a definition. New ones may be made while they are walked.</summary>
    public IEnumerable<TModel> EnumerateByKey(string key)
    {
        var values = Values;
        for (var i = 0; i < values.Count; i++)
            if (KeySelector(values[i].Data) == key)
                yield return values[i];
    }
}
