namespace Velmora.Boosts;

/// <summary>How the value of a parameter reads.</summary>
public enum BoostOutputType
{
    /// <summary>A plain number. Without an additive boost it is 0.</summary>
    Value,

    /// <summary>A share by which something else is raised: 0.25 stands for 25 %.</summary>
    Percent,
}
