namespace Engine.Animation;

/// <summary>How far something is true, from 0 to 1: parameters multiplied with each other, such as "IsMoving*!IsDead*Random=2".</summary>
sealed class MoveCondition(MoveCondition.Factor[] factors)
{
    /// <summary>One parameter as it is, turned around, or compared with a whole number.</summary>
    public readonly record struct Factor(int Parameter, bool IsTurned, int? Wanted);

    public float Value(ReadOnlySpan<float> parameters)
    {
        var value = 1f;
        foreach (ref readonly var factor in factors.AsSpan())
        {
            var parameter = parameters[factor.Parameter];
            if (factor.Wanted is { } wanted)
                parameter = parameter == wanted ? 1 : 0;
            value *= factor.IsTurned ? 1 - parameter : parameter;
        }
        return Math.Clamp(value, 0, 1);
    }

    public bool Wants(int parameter)
    {
        foreach (ref readonly var factor in factors.AsSpan())
            if (factor.Parameter == parameter && !factor.IsTurned)
                return true;
        return false;
    }
}
