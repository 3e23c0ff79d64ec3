using System.Diagnostics.CodeAnalysis;
using Engine.Hosting;
using Engine.Reactive;
using Velmora.Collections;
using Velmora.UserData;

namespace Velmora;

/// <summary>One live model for each saved record of a dictionary that has a definition.</summary>
/// <remarks>Models come and go when a transaction that made or removed records commits: the command that makes a record finds no model for it yet.</remarks>
public abstract class KeyedModelBase<TDef, TData, TModel> : Model
    where TDef : class
    where TData : UdObject
    where TModel : Model<TDef, TData>
{
    [Inject] internal readonly Func<Lifetime, TDef, TData, TModel> Factory = null!;

    readonly LookupCollection<TDef> defs;
    readonly UdDict<TData> data;
    readonly Signal version = new();
    readonly List<TModel> valuesModels = [];
    readonly ModelList<TModel> values;
    readonly Dictionary<string, Entry> models = [];

    // Which records the models know already, so that only changes cost work.
    readonly List<TData> withoutModel = [];
    int knownRemovals;
    int newestKnown;

    private protected KeyedModelBase(Lifetime lifetime, LookupCollection<TDef> defs, UdDict<TData> data, Func<TData, string> keySelector) : base(lifetime)
    {
        this.defs = defs;
        this.data = data;
        KeySelector = keySelector;
        values = new ModelList<TModel>(valuesModels);
    }

    event Action<TModel>? Created;

    /// <summary>The definition key of a record.</summary>
    protected Func<TData, string> KeySelector { get; }

    /// <summary>The live list of all models, in the order in which they were made.</summary>
    public ModelList<TModel> Values
    {
        get
        {
            version.Track();
            return values;
        }
    }

    /// <summary>Makes the models of all records and follows the dictionary from now on.</summary>
    public override void Initialize()
    {
        base.Initialize();
        CreateModels();
        Lifetime.Bracket(() => data.SelfChanged += CreateModels, () => data.SelfChanged -= CreateModels);
    }

    /// <summary>Whether a record is saved under a key and has a definition, even if its model could not be made.</summary>
    public bool IsDefined(string savedKey) => data.TryGetValue(savedKey, out var record) && FindDef(record) != null;

    /// <summary>The first model for which the predicate holds.</summary>
    public bool TryFind(Func<TModel, bool> predicate, [NotNullWhen(true)] out TModel? found) =>
        TryFind(predicate, static (predicate, model) => predicate(model), out found);

    /// <summary>The first model for which the predicate holds with a value, so that the predicate need not capture it.</summary>
    public bool TryFind<TState>(TState state, Func<TState, TModel, bool> predicate, [NotNullWhen(true)] out TModel? found)
    {
        foreach (var model in Values)
            if (predicate(state, model))
            {
                found = model;
                return true;
            }
        found = null;
        return false;
    }

    /// <summary>Calls back for every model there is, and for each new one until the lifetime ends.</summary>
    public void ProcessEach(Lifetime lt, Action<TModel> callback)
    {
        for (var i = 0; i < valuesModels.Count; i++)
            callback(valuesModels[i]);
        lt.Bracket(() => Created += callback, () => Created -= callback);
    }

    /// <summary>Calls back for every model of a definition, and for each new one until the lifetime ends.</summary>
    public void ProcessEachWithKey(Lifetime lt, string? key, Action<TModel> callback)
    {
        if (!string.IsNullOrEmpty(key))
            ProcessEach(lt, model =>
            {
                if (KeySelector(model.Data) == key)
                    callback(model);
            });
    }

    private protected bool TryGetBySavedKey(string key, [NotNullWhen(true)] out TModel? model)
    {
        version.Track();
        model = models.TryGetValue(key, out var entry) ? entry.Model : null;
        return model != null;
    }

    void CreateModels()
    {
        using var _ = Untracked.Scope();
        if (knownRemovals != data.Removals)
            RemoveModelsWithoutRecord();
        AddModelsOfNewRecords();
    }

    // A record that was replaced under its key loses its model as well: models never change their record.
    void RemoveModelsWithoutRecord()
    {
        knownRemovals = data.Removals;
        var isChanged = false;
        for (var i = 0; i < valuesModels.Count; i++)
        {
            var model = valuesModels[i];
            if (IsStored(model.Data))
                continue;
            models[model.Data.MyKey].Controller.Dispose();
            models.Remove(model.Data.MyKey);
            valuesModels.RemoveAt(i--);
            isChanged = true;
        }
        if (isChanged)
            version.Invalidate();
    }

    // A record without a definition, or one whose model fails, never holds up the others. It is tried again at the next change.
    void AddModelsOfNewRecords()
    {
        var waiting = data.GetNewerThan(newestKnown);
        if (waiting.Count > 0)
            newestKnown = waiting[^1].Order;
        if (withoutModel.Count > 0)
        {
            waiting.InsertRange(0, withoutModel.Where(IsStored));
            withoutModel.Clear();
        }

        if (waiting.Count == 0)
            return;

        var joining = new List<Entry>(waiting.Count);
        foreach (var record in waiting)
            if (FindDef(record) is { } def)
                Create(def, record, joining);
            else
                withoutModel.Add(record);
        if (joining.Count == 0)
            return;

        foreach (var entry in joining)
            Join(entry);
        version.Invalidate();
    }

    TDef? FindDef(TData record) => defs.TryGet(KeySelector(record), out var def) ? def : null;

    bool IsStored(TData record) => data.TryGetValue(record.MyKey, out var stored) && stored == record;

    void Create(TDef def, TData record, List<Entry> joining)
    {
        var controller = Lifetime.CreateNested();
        try
        {
            using var _ = ModelSafety.EnterModelCtor(typeof(TModel));
            joining.Add(new Entry(controller, Factory(controller.Lifetime, def, record)));
        }
        catch (Exception exception)
        {
            LeaveOut(controller, record, exception);
        }
    }

    void Join(Entry entry)
    {
        var (controller, model) = entry;
        try
        {
            model.Initialize();
        }
        catch (Exception exception)
        {
            LeaveOut(controller, model.Data, exception);
            return;
        }
        models.Add(model.Data.MyKey, entry);
        valuesModels.Add(model);
        Created?.Invoke(model);
    }

    void LeaveOut(LifetimeController controller, TData record, Exception exception)
    {
        Log.Exception(exception, $"The {typeof(TModel).Name} of the saved record '{record.MyKey}' can't be made");
        controller.Dispose();
        withoutModel.Add(record);
    }

    readonly record struct Entry(LifetimeController Controller, TModel Model);
}
