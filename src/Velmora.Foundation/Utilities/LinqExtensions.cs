namespace Velmora;

/// <summary>Nothing in this game uses it. What sequences lack.</summary>
public static class LinqExtensions
{
    /// <summary>The only element, or the default value when there are none or several.</summary>
    public static T? SingleOrDefaultIfMultiple<T>(this IEnumerable<T> sequence)
    {
        using var elements = sequence.GetEnumerator();
        if (!elements.MoveNext())
            return default;
        var first = elements.Current;
        return elements.MoveNext() ? default : first;
    }

    /// <summary>The only element that matches, or the default value when none or several do.</summary>
    public static T? SingleOrDefaultIfMultiple<T>(this IEnumerable<T> sequence, Func<T, bool> predicate) =>
        sequence.Where(predicate).SingleOrDefaultIfMultiple();
}
