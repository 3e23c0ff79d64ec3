namespace Engine.ViewBinding.Expressions;

/// <summary>Makes another kind of number of a plain one, where that is possible.</summary>
static class NumberConversion<T>
{
    public static readonly Func<double, T>? FromDouble = Find() as Func<double, T>;

    static Delegate? Find() => typeof(T) == typeof(float)
        ? new Func<double, float>(static number => (float)number)
        : typeof(T).GetMethod("op_Implicit", [typeof(double)])?.CreateDelegate<Func<double, T>>();
}
