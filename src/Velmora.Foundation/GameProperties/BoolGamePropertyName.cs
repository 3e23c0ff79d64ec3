namespace Velmora.GameProperties;

/// <summary>Names a switch, and says what counts while nobody has set it.</summary>
public readonly record struct BoolGamePropertyName(string Name, bool DefaultValue = false)
{
    /// <summary>A switch that is off until it is set.</summary>
    public static implicit operator BoolGamePropertyName(string name) => new(name);
}
