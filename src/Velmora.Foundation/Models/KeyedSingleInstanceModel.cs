using System.Diagnostics.CodeAnalysis;
using Engine.Reactive;
using Velmora.Collections;
using Velmora.UserData;

namespace Velmora;

/// <summary>Models with at most one record for each definition; the record is saved under the definition's key.</summary>
public abstract class KeyedSingleInstanceModel<TDef, TData, TModel>(Lifetime lifetime, LookupCollection<TDef> defs, UdDict<TData> data)
    : KeyedModelBase<TDef, TData, TModel>(lifetime, defs, data, static record => record.MyKey)
    where TDef : class
    where TData : UdObject
    where TModel : Model<TDef, TData>
{
    /// <summary>The model of a definition, if there is one.</summary>
    public bool TryGet(string key, [NotNullWhen(true)] out TModel? model) => TryGetBySavedKey(key, out model);

    /// <summary>The model of a definition; a missing one is an error.</summary>
    public TModel Get(string key) =>
        TryGet(key, out var model) ? model : throw new InvalidOperationException($"Model of type {typeof(TModel).Name} with key '{key}' not exists");
}
