namespace Velmora.GameProperties;

/// <summary>Names a number, and says what counts while nobody has set it.</summary>
public readonly record struct FloatGamePropertyName(string Name, float DefaultValue = 0)
{
    /// <summary>A number that is 0 until it is set.</summary>
    public static implicit operator FloatGamePropertyName(string name) => new(name);
}
