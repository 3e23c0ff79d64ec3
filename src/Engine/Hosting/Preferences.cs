using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine.Hosting;

/// <summary>Small lasting values that belong to this machine and not to a saved game: the window's size, the language.</summary>
public sealed partial class Preferences
{
    const string FileName = "preferences.json";

    readonly DataFolder folder;
    readonly Dictionary<string, string> values;

    /// <summary>Reads what earlier runs kept. A damaged file is put aside.</summary>
    public Preferences(DataFolder folder)
    {
        this.folder = folder;
        values = Read();
    }

    /// <summary>Whether a value was ever set.</summary>
    public bool Has(string key) => values.ContainsKey(key);

    /// <summary>A text, or the default when it was never set.</summary>
    public string GetText(string key, string missing = "") => values.GetValueOrDefault(key, missing);

    /// <summary>Keeps a text.</summary>
    public void SetText(string key, string value)
    {
        if (TryChange(key, value))
            Write();
    }

    /// <summary>A whole number, or the default when it was never set.</summary>
    public int GetInt(string key, int missing = 0) =>
        int.TryParse(GetText(key), CultureInfo.InvariantCulture, out var number) ? number : missing;

    /// <summary>Keeps a whole number.</summary>
    public void SetInt(string key, int value) => SetInts((key, value));

    /// <summary>Keeps whole numbers that belong together, and writes them at once.</summary>
    public void SetInts(params ReadOnlySpan<(string Key, int Value)> numbers)
    {
        var hasChanged = false;
        foreach (var (key, value) in numbers)
            hasChanged |= TryChange(key, value.ToString(CultureInfo.InvariantCulture));
        if (hasChanged)
            Write();
    }

    bool TryChange(string key, string value)
    {
        if (values.TryGetValue(key, out var held) && held == value)
            return false;
        values[key] = value;
        return true;
    }

    Dictionary<string, string> Read()
    {
        var path = folder.File(FileName);
        if (!File.Exists(path))
            return [];
        try
        {
            return Parse(path);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The game starts with its default preferences: {exception.Message}");
            return [];
        }
    }

    static Dictionary<string, string> Parse(string path)
    {
        try
        {
            var read = JsonSerializer.Deserialize(File.ReadAllBytes(path), Json.Default.DictionaryStringString) ?? [];
            return read.Where(static entry => entry.Value != null).ToDictionary();
        }
        catch (JsonException exception)
        {
            File.Move(path, path + ".damaged", overwrite: true);
            Log.Exception(exception, $"'{path}' is damaged and was put aside; the game starts with its default preferences");
            return [];
        }
    }

    // Losing a preference must not end the game.
    void Write()
    {
        try
        {
            folder.Replace(FileName, JsonSerializer.SerializeToUtf8Bytes(values, Json.Default.DictionaryStringString));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, "The preferences could not be kept");
        }
    }

    // The compiler generates the code for JSON, because reflection would hold up every start.
    [JsonSerializable(typeof(Dictionary<string, string>))]
    sealed partial class Json : JsonSerializerContext;
}
