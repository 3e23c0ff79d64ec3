namespace Velmora.GameProperties;

/// <summary>Names a whole number, and says what counts while nobody has set it.</summary>
public readonly record struct IntGamePropertyName(string Name, int DefaultValue = 0)
{
    /// <summary>A number that is 0 until it is set.</summary>
    public static implicit operator IntGamePropertyName(string name) => new(name);
}
