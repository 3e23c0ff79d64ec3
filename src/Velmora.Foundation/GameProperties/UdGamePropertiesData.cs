using Velmora.UserData;

namespace Velmora.GameProperties;

/// <summary>The saved properties. One that was never set has no record; a switch and the numbers may share a name.</summary>
public sealed class UdGamePropertiesData : UdObject
{
    /// <summary>A game in which nothing is set.</summary>
    public UdGamePropertiesData(UdArgs args) : base(args)
    {
        Ints = new UdDict<UdGamePropertyData<int>>(Child("ints"), static place => new UdGamePropertyData<int>(place));
        Booleans = new UdDict<UdGamePropertyData<bool>>(Child("booleans"), static place => new UdGamePropertyData<bool>(place));
        Floats = new UdDict<UdGamePropertyData<float>>(Child("floats"), static place => new UdGamePropertyData<float>(place));
    }

    /// <summary>The whole numbers by name.</summary>
    public UdDict<UdGamePropertyData<int>> Ints { get; }

    /// <summary>The switches by name.</summary>
    public UdDict<UdGamePropertyData<bool>> Booleans { get; }

    /// <summary>The numbers by name.</summary>
    public UdDict<UdGamePropertyData<float>> Floats { get; }

    /// <summary>Finds a switch that was set.</summary>
    public bool TryGetBool(BoolGamePropertyName name, out bool value) => TryGet(Booleans, name.Name, out value);

    /// <summary>Finds a whole number that was set.</summary>
    public bool TryGetInt(IntGamePropertyName name, out int value) => TryGet(Ints, name.Name, out value);

    /// <summary>Finds a number that was set.</summary>
    public bool TryGetFloat(FloatGamePropertyName name, out float value) => TryGet(Floats, name.Name, out value);

    /// <summary>Sets a switch.</summary>
    public void SetBool(BoolGamePropertyName name, bool value) => Set(Booleans, name.Name, value);

    /// <summary>Sets a whole number.</summary>
    public void SetInt(IntGamePropertyName name, int value) => Set(Ints, name.Name, value);

    /// <summary>Sets a number.</summary>
    public void SetFloat(FloatGamePropertyName name, float value) => Set(Floats, name.Name, value);

    /// <summary>Adds to a whole number. One that was never set counts from 0, whatever its default.</summary>
    public void IncrementInt(IntGamePropertyName name, int valueToAdd) => Ints.GetOrCreate(name.Name, out _).Value.Value += valueToAdd;

    internal static bool TryGet<T>(UdDict<UdGamePropertyData<T>> properties, string name, out T value) where T : struct
    {
        var isSet = properties.TryGetValue(name, out var property);
        value = isSet ? property!.Value.Value : default;
        return isSet;
    }

    internal static void Set<T>(UdDict<UdGamePropertyData<T>> properties, string name, T value) where T : struct =>
        properties.GetOrCreate(name, out _).Value.Value = value;
}

/// <summary>One saved property.</summary>
public sealed class UdGamePropertyData<T> : UdObject where T : struct
{
    /// <summary>A property that is about to be set.</summary>
    public UdGamePropertyData(UdArgs args) : base(args) => Value = Child("value");

    /// <summary>What it was set to.</summary>
    public UdValue<T> Value { get; }
}
