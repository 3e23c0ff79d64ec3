using Velmora.Numerics;

namespace Velmora.Boosts;

/// <summary>What boosts add up to, by kind. The last three are factors.</summary>
public readonly record struct BoostSummary(BigDouble Additive, BigDouble Multiplicative, BigDouble AdditivePercent, BigDouble MultiplicativePercent);
