using Engine.Reactive;
using Velmora.ExpressionParser;
using Velmora.Numerics;
using Velmora.UserData;

namespace Velmora.GameProperties;

/// <summary>Named values of the saved game: settings, counters, debug switches, and copies of what the game computes. Formulas know them by their names.</summary>
public sealed class GamePropertiesModel : Model
{
    readonly List<IAutoSyncedProperty> autoSyncedProperties = [];
    readonly Signal autoSyncedPropertiesChanged = new();
    readonly Computed<bool> isSynced;

    /// <summary>The properties of a saved game.</summary>
    public GamePropertiesModel(Lifetime lifetime, UdGamePropertiesData data, AppSharedFormulaContext formulas, AppSharedNumberFormulaContext numberFormulas)
        : base(lifetime)
    {
        Data = data;
        isSynced = new Computed<bool>(lifetime, AreAllSynced);
        formulas.RegisterGlobalVariableResolver(FindInteger);
        numberFormulas.RegisterGlobalVariableResolver(FindNumber);
    }

    /// <summary>The saved records.</summary>
    public UdGamePropertiesData Data { get; }

    /// <summary>Whether every property that follows a computed value is saved as it is now.</summary>
    public bool IsSynced => isSynced.Value;

    /// <summary>A switch, or its default while nobody has set it.</summary>
    public bool Get(BoolGamePropertyName name) => Data.TryGetBool(name, out var value) ? value : name.DefaultValue;

    /// <summary>A whole number, or its default while nobody has set it.</summary>
    public int Get(IntGamePropertyName name) => Data.TryGetInt(name, out var value) ? value : name.DefaultValue;

    /// <summary>A number, or its default while nobody has set it.</summary>
    public float Get(FloatGamePropertyName name) => Data.TryGetFloat(name, out var value) ? value : name.DefaultValue;

    /// <summary>Has a switch follow a computed value until the lifetime ends. It is saved by the next <see cref="SyncGamePropertiesCommand"/>.</summary>
    public void RegisterAutoSyncedProperty(Lifetime lt, BoolGamePropertyName name, Func<bool> getter) => Register(lt, Data.Booleans, name.Name, getter);

    /// <summary>Has a whole number follow a computed value until the lifetime ends. It is saved by the next <see cref="SyncGamePropertiesCommand"/>.</summary>
    public void RegisterAutoSyncedProperty(Lifetime lt, IntGamePropertyName name, Func<int> getter) => Register(lt, Data.Ints, name.Name, getter);

    /// <summary>Has a number follow a computed value until the lifetime ends. It is saved by the next <see cref="SyncGamePropertiesCommand"/>.</summary>
    public void RegisterAutoSyncedProperty(Lifetime lt, FloatGamePropertyName name, Func<float> getter) => Register(lt, Data.Floats, name.Name, getter);

    /// <summary>Saves what differs. Afterwards others may differ, if they follow what was saved.</summary>
    internal void SyncOnce()
    {
        foreach (var property in autoSyncedProperties)
            property.SyncIfRequired();
    }

    bool AreAllSynced()
    {
        autoSyncedPropertiesChanged.Track();
        return autoSyncedProperties.TrueForAll(static property => property.IsSynced);
    }

    void Register<T>(Lifetime lt, UdDict<UdGamePropertyData<T>> stored, string name, Func<T> getter) where T : struct
    {
        var property = new AutoSyncedProperty<T>(stored, name, getter);
        lt.Bracket(
            () =>
            {
                autoSyncedProperties.Add(property);
                autoSyncedPropertiesChanged.Invalidate();
            },
            () =>
            {
                autoSyncedProperties.Remove(property);
                autoSyncedPropertiesChanged.Invalidate();
            });
    }

    Func<int>? FindInteger(string name)
    {
        if (Data.Booleans.ContainsKey(name))
            return () => Get((BoolGamePropertyName)name) ? 1 : 0;
        if (Data.Ints.ContainsKey(name))
            return () => Get((IntGamePropertyName)name);
        return null;
    }

    Func<BigDouble>? FindNumber(string name) => Data.Floats.ContainsKey(name) ? () => Get((FloatGamePropertyName)name) : null;

    interface IAutoSyncedProperty
    {
        bool IsSynced { get; }

        void SyncIfRequired();
    }

    sealed class AutoSyncedProperty<T>(UdDict<UdGamePropertyData<T>> stored, string name, Func<T> actualGetter) : IAutoSyncedProperty where T : struct
    {
        public bool IsSynced =>
            UdGamePropertiesData.TryGet(stored, name, out var value) && EqualityComparer<T>.Default.Equals(value, actualGetter());

        public void SyncIfRequired()
        {
            if (!IsSynced)
                UdGamePropertiesData.Set(stored, name, actualGetter());
        }
    }
}
