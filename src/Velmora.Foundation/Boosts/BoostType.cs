namespace Velmora.Boosts;

/// <summary>In which way a boost adds to a parameter.</summary>
public enum BoostType
{
    /// <summary>No boost has it.</summary>
    Invalid,

    /// <summary>Adds to the base.</summary>
    Additive,

    /// <summary>Multiplies the base.</summary>
    Multiplicative,

    /// <summary>Percent that are summed up before they raise the value: twice 10 gives 20.</summary>
    AdditivePercent,

    /// <summary>Percent that raise the value one after the other: twice 10 gives 21.</summary>
    MultiplicativePercent,
}
